/*
 * Draws a mode change request in its two forms: a pending card with the free places, a note field
 * and the two decisions, and a resolved card with the outcome. Both start with the same block of
 * name and modes. The pending card keeps no state: the notes and the mutations live in the
 * decisions object passed to it, so a typed note doesn't depend on the card staying mounted.
 */
import { StyleSheet } from 'react-native';

import type { AdminLeagueCapacity, ModeChangeRequest } from '@/api-client';
import { blocMesGran } from '@/features/enrolment';
import { t, tCode } from '@/i18n';
import { formatDate } from '@/lib/dates';
import { joinFilled, joinWithDots } from '@/lib/text';
import { Button, Card, Chip, Column, Input, Row, space, T, Text } from '@/ui';

import { enrolmentModeLabel } from '../labels';
import type { ModeChangeDecisions } from './useModeChangeDecisions';

type Props = { request: ModeChangeRequest };

/**
 * Shows who is moving and between which modes, for example 'Jugador → Carrera'.
 */
function Move({ request }: Props) {
  return (
    <Column flex gap="xxs">
      <Text variant="heading" weight={700}>
        {request.player_name}
      </Text>
      <Text variant="small" weight={600} tone="accent">
        {joinFilled(' → ', [request.current_mode, request.requested_mode].map(enrolmentModeLabel))}
      </Text>
    </Column>
  );
}

export function PendingCard({ request, decisions }: Props & { decisions: ModeChangeDecisions }) {
  const { id, reason, capacity } = request;
  const { notes, setNote, accept, reject } = decisions;
  // The resolved card builds the same testID, so a request can be found under one name before and
  // after its decision.
  const testID = `mode-change-${id}`;

  // The capacity block is left out when the request carries none. Availability counts only when it
  // is exactly true, so a null or missing value reads as not fitting. A request without a note yet
  // shows '', which keeps the input controlled. Accept and reject each look at their own mutation:
  // an acceptance being sent disables accept on all pending cards but leaves reject usable. An
  // empty note disables neither button, since the server judges it.
  return (
    <Card gap="md" testID={testID}>
      <Column gap="xs">
        <Row>
          <Move request={request} />
        </Row>
        {reason ? <Text variant="small" italic>{`«${reason}»`}</Text> : null}
        <Text variant="caption" tone="tertiary">
          {t('modeChange.asked', { date: formatDate(request.created_at) })}
        </Text>
      </Column>
      {capacity ? (
        <FreePlaces
          capacity={capacity}
          fits={request.requested_mode_available === true}
          testID={testID}
        />
      ) : null}
      <Input
        value={notes[id] ?? ''}
        onChangeText={(note) => setNote(id, note)}
        placeholder={t('modeChange.notePlaceholder')}
        aria-label={t('modeChange.notePlaceholder')}
        multiline
        minHeight={64}
        testID={`${testID}-note`}
      />
      <Row reflow>
        <Button
          flex
          onPress={() => accept.mutate(id)}
          disabled={accept.isSending || accept.isBusy(id)}
          testID={`${testID}-accept`}
        >
          {t('modeChange.accept')}
        </Button>
        <Button
          flex
          variant="ghost"
          onPress={() => reject.mutate(id)}
          disabled={reject.isSending || reject.isBusy(id)}
          testID={`${testID}-reject`}
        >
          {t('modeChange.reject')}
        </Button>
      </Row>
    </Card>
  );
}

/**
 * fits is handed in apart from capacity because it comes from the request; it isn't worked out
 * from the numbers shown here.
 */
type FreePlacesProps = { capacity: AdminLeagueCapacity; fits: boolean; testID: string };

/**
 * Missing counts are shown as 0. The tests have a case with 8 field places, 0 goalkeeper places
 * and a biggest group of 5 that is still marked as not fitting, so the numbers and the chip have
 * to be read separately.
 */
function FreePlaces({ capacity, fits, testID }: FreePlacesProps) {
  return (
    <Card pad={space.md} gap="xs" tint={T.surfaceMuted} testID={`${testID}-capacity`}>
      <Text variant="small" weight={600} tone="primary">
        {joinWithDots(t('leaguePlaces.title'), capacity.category_name)}
      </Text>
      <Text variant="caption">
        {joinWithDots(
          t('enroll.leagueCapacityField', { count: capacity.free_field ?? 0 }),
          t('enroll.leagueCapacityGk', { count: capacity.free_goalkeepers?.total ?? 0 }),
        )}
      </Text>
      <Text variant="caption">
        {t('leaguePlaces.biggestBlock', { count: blocMesGran(capacity) })}
      </Text>
      <Row padY="xxs">
        <Chip size="sm" active={fits} testID={`${testID}-fits`}>
          {t(fits ? 'modeChange.fits' : 'modeChange.doesNotFit')}
        </Chip>
      </Row>
    </Card>
  );
}

/**
 * Only 'accepted' lights the chip; any other status leaves it inactive, with its own text. A
 * decision without a note gets no empty line.
 */
export function ResolvedCard({ request }: Props) {
  return (
    <Card gap="sm" style={styles.resolved} testID={`mode-change-${request.id}`}>
      <Row reflow align="start">
        <Move request={request} />
        <Chip size="sm" active={request.status === 'accepted'}>
          {tCode('modeChange.status', request.status)}
        </Chip>
      </Row>
      {request.decision_note ? (
        <Text variant="small" italic>
          {request.decision_note}
        </Text>
      ) : null}
    </Card>
  );
}

/**
 * Fades decided requests so that the pending ones stand out.
 */
const styles = StyleSheet.create({
  resolved: { opacity: 0.75 },
});
