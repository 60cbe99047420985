/*
 * Lists a child's coming sessions, soonest first, and lets the family answer on the card itself.
 * `SessionsWithHolidays` does the searching and mixes in the holidays, while this component
 * supplies the card for each session. "Will come" is sent from the card, and "won't come" opens an
 * absence sheet shared by the whole list. The list is loaded again whenever the screen regains
 * focus, so changes made elsewhere show up on return.
 */
import { router, useFocusEffect } from 'expo-router';
import { memo, useCallback } from 'react';

import type { Session } from '@/api-client';
import { t } from '@/i18n';
import { routes } from '@/shell/routes';

import { rutaPerApuntarSHi } from '../agenda/agendaMerge';
import type { AbsenceTarget } from '../attendance/useAbsenceDeclaration';
import { useAbsenceSheet } from '../attendance/useAbsenceSheet';
import { useDeclareWillCome } from '../attendance/useDeclareWillCome';
import type { LiveActivity } from '../holidays/holidayCalendar';
import { rutaDeRecuperacio, sessionAllowsRecovery } from '../make-up/makeUpRules';
import { SessionActionCard } from './SessionActionCard';
import { offersUpcomingRecovery, upcomingCardOf } from './sessionCards';
import { SessionsWithHolidays } from './SessionsWithHolidays';
import { useUpcomingSessions } from './useChildSessions';
import { useRequestedSessions } from './useRequestedSessions';

export function UpcomingList({ playerId, cerca }: { playerId: number | null; cerca: string }) {
  // `refetch` is taken out because the remaining fields are spread straight into
  // `SessionsWithHolidays` as its props.
  const { refetch, ...upcoming } = useUpcomingSessions(playerId);
  const requested = useRequestedSessions(playerId);

  // A load that is already on its way is joined, not sent again.
  const reload = useCallback(() => refetch({ cancelRefetch: false }), [refetch]);
  // One sheet serves all the cards. A card passes its session as the target when it calls `open`.
  const absence = useAbsenceSheet();
  // The effect runs on focus and again when its callback changes, which is how a switch to another
  // child reloads too. The inner `useCallback` is needed: a new function on each render would
  // start a reload after each render.
  useFocusEffect(
    useCallback(() => {
      if (playerId !== null) void reload();
    }, [playerId, reload]),
  );

  // With no child there is nobody to enrol, so a holiday's activity gets no handler.
  const offerActivity =
    playerId === null
      ? undefined
      : ({ id }: LiveActivity) => router.push(rutaPerApuntarSHi(playerId, id));

  return (
    <>
      <SessionsWithHolidays
        {...upcoming}
        ordre="asc"
        cerca={cerca}
        emptyText={t('playerSessions.emptyUpcoming')}
        onTapActivitat={offerActivity}
        renderSession={(session) =>
          playerId === null ? null : (
            <UpcomingSession
              session={session}
              playerId={playerId}
              offersRecovery={offersUpcomingRecovery(session, requested)}
              reload={reload}
              onAbsence={absence.open}
            />
          )
        }
      />
      {absence.sheet}
    </>
  );
}

/**
 * The card is memoised, so these props should keep their identity between renders: `reload` is
 * wrapped in `useCallback` for that reason.
 */
type UpcomingSessionProps = {
  session: Session;
  playerId: number;
  offersRecovery: boolean;
  reload: () => Promise<unknown>;
  onAbsence: (target: AbsenceTarget) => void;
};

// Each card has its own declaration, so that a family can answer several sessions in a row.
const UpcomingSession = memo(function UpcomingSession({
  session,
  playerId,
  offersRecovery,
  reload,
  onAbsence,
}: UpcomingSessionProps) {
  const willCome = useDeclareWillCome(reload);
  // Both answers name the session and the child, since siblings may share a session.
  const target = { sessionId: session.id, playerId };
  // The attendance goes along so that the reason already given for the absence can be preset in
  // the request.
  const requestRecovery = () =>
    router.push(rutaDeRecuperacio(playerId, session.id, session.my_attendance));

  return (
    <SessionActionCard
      {...upcomingCardOf(session)}
      pending={willCome.isPending}
      onWill={() => willCome.mutate(target)}
      onNoWill={() => onAbsence({ ...target, allowsRecovery: sessionAllowsRecovery(session) })}
      onTapDetail={() => router.push(routes.sessions.detail(session.id, { player_id: playerId }))}
      recoveryCta={offersRecovery ? requestRecovery : undefined}
    />
  );
});
