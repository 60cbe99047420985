/*
 * Lays out the home of a family around the child selected in the shell. `useChildSessions` gives
 * the upcoming sessions and the recent ones: the first upcoming one fills the main card, and both
 * lists feed the month's summary. The shortcuts lead to tabs of that child's activity screen.
 */
import { router } from 'expo-router';

import type { AuthUser } from '@/api-client';
import { t } from '@/i18n';
import { fullName } from '@/lib/text';
import { useScreenChildId } from '@/shell/family/screenChild';
import { routes } from '@/shell/routes';
import { ListRow, Row, T } from '@/ui';

import { Greeting } from '../Greeting';
import { LeagueRow } from '../LeagueRow';
import { NoSessionCard } from '../next-session/NoSessionCard';
import { QuickAction } from '../QuickAction';
import { ChildNextSession } from './ChildNextSession';
import { countRecoveries } from './familyHomeRules';
import { MonthSummary } from './MonthSummary';
import { useChildSessions } from './useChildSessions';

/** Everything here concerns the selected child. */
export function FamilyHome({ user }: { user: AuthUser }) {
  const playerId = useScreenChildId() ?? undefined;
  const { upcoming, upcomingLoad, recent } = useChildSessions(playerId);
  // The first of the list is taken as it comes, so this relies on the order in which the hook
  // returns it.
  const [next] = upcoming;

  function openActivity(tab: 'upcoming' | 'recoveries' | 'available') {
    // Without a child there is no screen to open, so the shortcuts stay visible but a press does
    // nothing.
    if (playerId) router.push(routes.players.activity(playerId, { tab }));
  }

  // The key on the child's card mounts it anew when another child is selected, so a pending answer
  // or an open absence sheet does not carry over. Without a child, the empty card asks for one to
  // be selected instead of saying that nothing is coming up.
  return (
    <>
      <Greeting name={fullName(user)} testID="home-welcome" />
      {next && playerId ? (
        <>
          <ChildNextSession key={playerId} session={next} playerId={playerId} />
          <ListRow
            card
            icon="calendar"
            title={t('home.seeUpcoming')}
            testID="see-upcoming"
            onPress={() => openActivity('upcoming')}
          />
        </>
      ) : (
        <NoSessionCard
          title={t('home.noUpcoming')}
          text={t(playerId ? 'home.allCaughtUp' : 'home.selectPlayerForNext')}
          load={upcomingLoad}
          sessionHeight={306}
        />
      )}
      <MonthSummary sessions={recent} upcoming={upcoming} />
      <Row reflow="early" gap="md" align="stretch">
        <QuickAction
          icon="rotate-ccw"
          color={T.sRecuperacio}
          label={t('home.recoveries')}
          sub={countRecoveries(recent)}
          onPress={() => openActivity('recoveries')}
        />
        <QuickAction
          icon="plus-circle"
          label={t('home.enrollments')}
          sub={t('home.availableActivities')}
          onPress={() => openActivity('available')}
        />
      </Row>
      <LeagueRow testID="see-league" />
    </>
  );
}
