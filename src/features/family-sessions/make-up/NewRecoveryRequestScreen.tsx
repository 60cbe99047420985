/*
 * Lets a family ask to make up a missed session. The screen reads the child, session and optional
 * type from the route, and one form hook then holds all the state, which the cards and sections
 * below it only display and call back into. The type comes first, since it decides whether the
 * document section appears, and the send button follows what the hook allows.
 */
import type { Session } from '@/api-client';
import { t } from '@/i18n';
import { formatDayDate, shortTime } from '@/lib/dates';
import { groupNameOf } from '@/lib/sessionLabels';
import { joinWithDots } from '@/lib/text';
import { LIMIT_JUSTIFICANT_MB } from '@/lib/uploadLimits';
import { useIdParam } from '@/shell/routeParams';
import {
  Button,
  Card,
  ChoiceRow,
  Column,
  Eyebrow,
  IconText,
  ListCard,
  LoadFailedState,
  LoadingState,
  Notice,
  Screen,
  Section,
  Text,
} from '@/ui';

import { useActivitySubScreen } from '../activity/useActivitySubScreen';
import { JustificationButtons } from './JustificationButtons';
import { typeTerms } from './newRequestRules';
import {
  useRecoveryRequestForm,
  type RecoveryRequestForm,
  type RecoveryTarget,
} from './useRecoveryRequestForm';

export function NewRecoveryRequestScreen() {
  const { playerId, goBack } = useActivitySubScreen();
  const sessionId = useIdParam('sessionId');
  // May be null, in which case no type is preselected. It is left out of the key below, so a link
  // that changes only the type reaches a mounted form as a new initialTypeId instead of resetting
  // it.
  const typeId = useIdParam('typeId');

  return (
    <Screen title={t('sessions.requestRecovery')} onBack={goBack}>
      {playerId === null || sessionId === null ? (
        <LoadFailedState />
      ) : (
        // The key keeps one child's document out of a request that a later link opens in this place.
        <RequestForm
          key={`${playerId}-${sessionId}`}
          playerId={playerId}
          sessionId={sessionId}
          initialTypeId={typeId}
        />
      )}
    </Screen>
  );
}

function RequestForm(target: RecoveryTarget) {
  const form = useRecoveryRequestForm(target);

  // A session that can't be recovered replaces the choices with a notice, but the send button
  // stays in place and relies on canSend to be disabled.
  return (
    <>
      <MissedSessionCard sessionId={target.sessionId} session={form.session} />
      {form.blocked ? (
        <Notice text={t('recovery.new.notRecoverable')} testID="not-recoverable" />
      ) : (
        <>
          <Section title={t('recovery.justificationType')}>
            <TypeChoice form={form} />
          </Section>
          {form.needsDocument ? <DocumentSection form={form} /> : null}
        </>
      )}
      <Column>
        <Button size="lg" full disabled={!form.canSend} loading={form.sending} onPress={form.send}>
          {t('recovery.new.submit')}
        </Button>
        {form.hint ? (
          <Text variant="caption" align="center" testID="recovery-missing">
            {t(form.hint)}
          </Text>
        ) : null}
      </Column>
    </>
  );
}

/**
 * Draws even without a session, as while it loads: the title then falls back to the session's id,
 * and the group and date lines are left out.
 */
function MissedSessionCard({
  sessionId,
  session,
}: {
  sessionId: number;
  session?: Session | null;
}) {
  const groupName = groupNameOf(session?.schedule_name, session?.activity?.name);

  return (
    <Card gap="xs">
      <Eyebrow>{t('recovery.lostSession')}</Eyebrow>
      <Text variant="title">
        {session?.activity?.name || t('recovery.new.sessionFallback', { id: sessionId })}
      </Text>
      {groupName ? <Text weight={500}>{groupName}</Text> : null}
      {session?.session_date ? (
        <Text variant="small">
          {joinWithDots(
            formatDayDate(session.session_date),
            shortTime(session.start_time),
            session.location?.name,
          )}
        </Text>
      ) : null}
    </Card>
  );
}

function TypeChoice({ form }: { form: RecoveryRequestForm }) {
  const { types, typeId, chooseType } = form;
  // The order of these checks matters. Loading comes first, so that a list still on its way isn't
  // reported as a failure, and a missing list is told apart from an empty one, which means that no
  // type is on offer. A failed list doesn't clear a preselected type, which can still be sent.
  if (form.loadingTypes) return <LoadingState compact testID="recovery-types-loading" />;
  if (!types) return <LoadFailedState compact />;
  if (types.length === 0) {
    return <Notice tone="warning" text={t('recovery.new.noTypesAvailable')} />;
  }
  return (
    <ListCard>
      {types.map((type) => (
        <ChoiceRow
          key={type.id}
          label={type.label}
          sub={typeTerms(type)}
          selected={type.id === typeId}
          disabled={form.sending}
          onPress={() => chooseType(type.id)}
        />
      ))}
    </ListCard>
  );
}

/**
 * Shown only for a type that needs a document. The size limit stays visible after a pick, and the
 * buttons remain usable so that the document can be replaced. Everything locks while sending, so
 * what is shown matches what was sent.
 */
function DocumentSection({ form }: { form: RecoveryRequestForm }) {
  return (
    <Section title={t('recovery.new.documentTitle')} gap="md">
      <JustificationButtons
        attached={form.document !== null}
        disabled={form.sending}
        onPick={form.attach}
        photoTestID="recovery-pick-photo"
        fileTestID="recovery-pick-file"
      />
      <Column gap="xs" padX="xs">
        {form.document ? (
          <IconText icon="paperclip" tone="success" numberOfLines={1} testID="recovery-doc-name">
            {form.document.name}
          </IconText>
        ) : null}
        <Text variant="caption" testID="recovery-doc-limit">
          {t('recovery.new.sizeHint', { limit: LIMIT_JUSTIFICANT_MB })}
        </Text>
      </Column>
      <ChoiceRow
        kind="checkbox"
        plain
        label={t('recovery.new.aiConsent')}
        selected={form.consent}
        disabled={form.sending}
        onPress={form.toggleConsent}
      />
    </Section>
  );
}
