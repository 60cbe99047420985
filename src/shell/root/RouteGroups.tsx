import { Tabs } from 'expo-router/js-tabs';

import { useSystemBack } from '../back/useSystemBack';

const ROOT_ROUTES = ['index', '(public)', '(auth)', '(onboarding)', '(app)', '+not-found'];
// Screens read the bar's height even when none is drawn, and would not clear the system's own bar.
const SCREEN_OPTIONS = { headerShown: false, tabBarStyle: { height: 0 } };
const noBar = () => null;

/**
 * The route groups, as tabs without a bar: each is mounted once, and stays as it was while the
 * user looks at another. A stack could hold two signed-in areas, each with its sheets.
 */
export function RouteGroups() {
  useSystemBack();
  // With "history", each change of group is a step for the browser's back button.
  return (
    <Tabs activityEnabled backBehavior="history" tabBar={noBar} screenOptions={SCREEN_OPTIONS}>
      {ROOT_ROUTES.map((name) => (
        <Tabs.Screen key={name} name={name} />
      ))}
    </Tabs>
  );
}
