/*
 * Picks one of four dashboards from the user's roles and children and draws it inside the
 * refreshable home screen. The roles and the player store feed `chooseDashboard`, whose answer is
 * the key into `DASHBOARDS`.
 */
import { nowLocal } from '@/lib/dates';
import { useIsAdmin, useIsCoach, useIsGuardian } from '@/shell/roles';
import { useWhenSeen } from '@/shell/useWhenSeen';
import { useAuthStore } from '@/store/auth.store';
import { usePlayerStore } from '@/store/player.store';
import { Screen } from '@/ui';

import { AdminHome } from './admin/AdminHome';
import { CoachHome } from './coach/CoachHome';
import { chooseDashboard } from './dashboardRules';
import { ChildlessHome } from './family/ChildlessHome';
import { FamilyHome } from './family/FamilyHome';

const DASHBOARDS = {
  admin: AdminHome,
  coach: CoachHome,
  family: FamilyHome,
  childless: ChildlessHome,
};

/**
 * Whole minutes, so the value stays the same for looks within one minute: 119,999 ms gives 1 and
 * 120,000 ms gives 2.
 */
const thisMinute = () => Math.floor(nowLocal().getTime() / 60_000);

export function HomeScreen() {
  // The dashboards say how long it is until the next session, so each look draws them again.
  useWhenSeen(thisMinute);
  const user = useAuthStore((state) => state.user);
  const dashboard = chooseDashboard({
    isAdmin: useIsAdmin(),
    isCoach: useIsCoach(),
    isGuardian: useIsGuardian(),
    hasChild: usePlayerStore((state) => state.players.length > 0 || state.selectedPlayer !== null),
  });
  // This return has to stay below the hooks, which must run in the same order on each render.
  if (!user) return <Screen />;

  const Dashboard = DASHBOARDS[dashboard];
  return (
    <Screen refreshable gap="md" testID="home">
      <Dashboard user={user} />
    </Screen>
  );
}
