/*
 * Draws one session as a card, for the agenda's list and for the day sheet alike. What may be done
 * with it is decided outside: `offer` names the child and the permitted steps, and a tap passes
 * the session and that child's id to `actions`. Everything else is read from the session by three
 * helpers, for its mark, its notes and its facts. The card keeps no state, so a new declaration
 * shows once the session arrives with changed attendance.
 */
import { StyleSheet, View } from 'react-native';

import { t } from '@/i18n';
import { timeRange } from '@/lib/dates';
import { groupNameOf } from '@/lib/sessionLabels';
import {
  Badge,
  Button,
  Card,
  displayStatusOf,
  IconText,
  Row,
  space,
  STATUS,
  StatusPill,
  T,
  Tappable,
  Text,
} from '@/ui';

import { DeclareButtons } from '../attendance/DeclareButtons';
import { declaredIntent } from '../attendance/declaredIntent';
import { avisaSenseRecuperacio, sessionAllowsRecovery } from '../make-up/makeUpRules';
import { nomesDelClub, type AgendaSession } from './agendaMerge';
import type { SessionOffer } from './agendaViewer';
import { clauEtiquetaTipus } from './sessionLabels';
import type { AgendaActions } from './useAgendaActions';

/**
 * The keys are the answers that `declaredIntent` can give; without an answer there is no badge.
 */
const SAID = {
  will: { icon: 'check', tone: 'accent', label: 'sessions.declare.saidWill' },
  no_will: { icon: 'x', tone: 'danger', label: 'sessions.declare.saidNoWill' },
} as const;

type SessionProps = { session: AgendaSession };
type Props = SessionProps & { offer: SessionOffer; actions: AgendaActions };

export function DaySessionCard({ session, offer, actions }: Props) {
  const { id, my_attendance: attendance } = session;
  // Null when the offer concerns no child, as the buttons below need an id to act for; each checks
  // it again before it is drawn.
  const { childId } = offer;
  // The left edge follows the attendance status alone, even when the badge says that the session
  // is cancelled or the club's.
  const { color } = STATUS[displayStatusOf(attendance?.status?.name)];

  // The buttons stand outside the tappable summary, so that pressing one does not also open the
  // session. `actions.busy` is one flag for all cards that share these actions: while it is set,
  // the declaration buttons of each of them are loading.
  return (
    <Card pad={0} testID={`agenda-session-${id}`}>
      <View style={[styles.body, { borderLeftColor: color }]}>
        <Tappable onPress={() => actions.open(session)} style={styles.summary}>
          <Row reflow align="start">
            <Text variant="heading" flex>
              {session.activity?.name || '—'}
            </Text>
            <SessionMark session={session} />
          </Row>
          <SessionNotes session={session} childName={offer.childName} />
          <SessionFacts session={session} />
        </Tappable>
        {offer.canRequestMakeUp && childId !== null ? (
          <Button
            size="sm"
            full
            icon="rotate-ccw"
            chevron
            onPress={() => actions.requestMakeUp(session, childId)}
            testID={`session-recover-${id}`}
          >
            {t('sessions.requestRecovery')}
          </Button>
        ) : null}
        {avisaSenseRecuperacio(attendance, sessionAllowsRecovery(session)) ? (
          <Text variant="caption" italic testID={`session-no-recovery-${id}`}>
            {t('sessions.noRecoveryAvailable')}
          </Text>
        ) : null}
        {offer.canDeclare && childId !== null ? (
          <DeclareButtons
            small
            intent={declaredIntent(attendance)}
            loading={actions.busy}
            onWill={() => actions.willCome(session, childId)}
            onNoWill={() => actions.willNotCome(session, childId)}
            testID={`session-declare-${id}`}
            willTestID={`session-will-${id}`}
            noWillTestID={`session-nowill-${id}`}
          />
        ) : null}
      </View>
    </Card>
  );
}

/**
 * One mark per session, and the order of the checks ranks them: a cancelled session of the club
 * shows "cancelled", not its type, and the attendance status comes last.
 */
function SessionMark({ session }: SessionProps) {
  if (session.status === 'cancelled') {
    return <Badge tone="danger">{t('sessions.cancelledBadge')}</Badge>;
  }
  if (nomesDelClub(session)) {
    return (
      <Badge color={T.sClub} testID={`session-club-${session.id}`}>
        {t(clauEtiquetaTipus(session.activity?.activity_type))}
      </Badge>
    );
  }
  return <StatusPill small status={displayStatusOf(session.my_attendance?.status?.name)} />;
}

/** Whose session it is, and what is special about it. */
function SessionNotes({ session, childName }: SessionProps & { childName?: string }) {
  // A session can reach the list through the viewer's child, through their coaching, or both.
  // Coaching alone gives the coach's label, and both together the label for the double role; a
  // parent's session without coaching gets no label.
  const { id, __origen: origin } = session;
  const groupName = groupNameOf(session.schedule_name, session.activity?.name);

  // The notes do not exclude each other: a cancelled club session shows its reason and also that
  // nobody is enrolled.
  return (
    <>
      {session.status === 'cancelled' && session.cancellation_reason ? (
        <Text variant="small" tone="danger" testID={`session-cancel-reason-${id}`}>
          {session.cancellation_reason}
        </Text>
      ) : null}
      {nomesDelClub(session) ? (
        <Text variant="caption" color={T.sClub} testID={`session-no-inscrit-${id}`}>
          {t('agenda.ofertaNoInscrit')}
        </Text>
      ) : null}
      {childName ? (
        <Text variant="small" weight={700} tone="accent" testID={`session-fill-${id}`}>
          {childName}
        </Text>
      ) : null}
      {groupName ? <Text variant="small">{groupName}</Text> : null}
      {session.my_attendance?.is_recovery ? (
        <Badge color={T.sRecuperacio}>{t('sessions.recoveryBadge')}</Badge>
      ) : null}
      {origin.comAEntrenador ? (
        <Text variant="caption" weight={700} color={T.sEntreno} testID={`session-as-coach-${id}`}>
          {t(origin.comAPare ? 'agenda.roleBoth' : 'agenda.roleCoach')}
        </Text>
      ) : null}
    </>
  );
}

/**
 * Only the first coach is named. A missing place leaves a dash, whereas a missing time or coach
 * leaves out its line.
 */
function SessionFacts({ session }: SessionProps) {
  const time = timeRange(session.start_time, session.end_time);
  const coach = session.coaches?.[0]?.full_name;
  const intent = declaredIntent(session.my_attendance);
  // A null intent passes through `&&` as it is, so the lookup runs only with a real answer.
  const said = intent && SAID[intent];

  return (
    <>
      {time ? <IconText icon="clock">{time}</IconText> : null}
      <IconText icon="map-pin">{session.location?.name || '—'}</IconText>
      {coach ? <IconText icon="user">{coach}</IconText> : null}
      {said ? (
        <Badge pill icon={said.icon} tone={said.tone}>
          {t(said.label)}
        </Badge>
      ) : null}
    </>
  );
}

const styles = StyleSheet.create({
  body: { padding: space.md, gap: space.md, borderLeftWidth: 4 },
  summary: { gap: space.xs },
});
