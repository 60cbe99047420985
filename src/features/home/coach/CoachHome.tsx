/*
 * Shows a coach the next session that takes place, or a card saying that there is none, then the
 * links to all their sessions and to the league. One query, from today to `STAFF_DAYS_AHEAD`,
 * feeds both the card and the workload line.
 */
import { useQuery } from '@tanstack/react-query';
import { router } from 'expo-router';

import type { AuthUser } from '@/api-client';
import { todayLocalISO } from '@/lib/dates';
import { STAFF_DAYS_AHEAD, workloadLine } from '@/lib/sessionLabels';
import { fullName } from '@/lib/text';
import { sessionsQuery } from '@/queries/sessions';
import { routes } from '@/shell/routes';
import { ListRow, StatusPill } from '@/ui';

import { Greeting } from '../Greeting';
import { LeagueRow } from '../LeagueRow';
import { NextSessionCard } from '../next-session/NextSessionCard';
import { comingSessions, takesPlace } from '../next-session/nextSessionRules';
import { NoSessionCard } from '../next-session/NoSessionCard';
import { playersLine } from './coachHomeRules';

export function CoachHome({ user }: { user: AuthUser }) {
  const today = todayLocalISO();
  // The empty card writes its number of days out in its text, so a change to `STAFF_DAYS_AHEAD`
  // has to be made there too.
  const sessions = useQuery(
    sessionsQuery({ from: today, to: todayLocalISO(STAFF_DAYS_AHEAD), scope: 'coach-home' }),
  );
  const coming = comingSessions(sessions.data ?? [], today);
  // Only the card skips sessions that do not take place; `workloadLine` still gets them in
  // `coming`.
  const next = coming.find(takesPlace);

  // `next` is also undefined before the data arrives, which is why the empty card receives the
  // query itself.
  return (
    <>
      <Greeting name={fullName(user)} />
      {next ? (
        <NextSessionCard
          session={next}
          title="Pròxima sessió assignada"
          aside={<StatusPill small status="proxima" />}
          people={playersLine(next)}
        />
      ) : (
        <NoSessionCard
          title="Sense sessions properes"
          text="No tens sessions assignades en els pròxims 30 dies."
          load={sessions}
          sessionHeight={169}
        />
      )}
      <ListRow
        card
        icon="clipboard"
        title="Veure totes les meves sessions"
        sub={workloadLine(coming, today)}
        onPress={() => router.push(routes.coach.home)}
      />
      <LeagueRow testID="coach-see-league" />
    </>
  );
}
