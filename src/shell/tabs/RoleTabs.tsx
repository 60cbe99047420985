import { useQueryClient } from '@tanstack/react-query';
import { router, usePathname } from 'expo-router';
import { Tabs } from 'expo-router/js-tabs';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { consentStatusQuery } from '@/queries/accounts';
import { useAuthStore } from '@/store/auth.store';
import { selectedChild, usePlayerStore } from '@/store/player.store';
import { FIXED_ROOM_SCALE, fonts, Icon, scaledType, theme, useHeldScale, useTextScale } from '@/ui';

import { interrupt } from '../back';
import { isGated } from '../consent/consentRules';
import { PlayerSwitcherTrigger } from '../family/PlayerSwitcherTrigger';
import { chooseChild, selectChildOfTab } from '../family/screenChild';
import { useIsGuardian } from '../roles';
import { SHELL_BACKGROUND } from '../shellBackground';
import { buildNavTabs, routesWithoutButton } from './navTabs';
import { showsTabHeader, tabAppearance, tabPressTarget, type Family } from './tabRules';

/** The navigator's own height cuts off the descenders of the app's font. */
const BAR_HEIGHT = 56;
/** The navigator's sizes on a phone. */
const LABEL_TYPE = { fontSize: 10, lineHeight: 14 };
const TITLE_TYPE = { fontSize: 20 };
/** "Els meus fills" needs more than an equal share of a narrow phone's bar. */
const CHILDREN_TAB_SHARE = 1.3;

function useFamily(): Family {
  const guardianName = useAuthStore((state) => state.user?.first_name);
  const child = usePlayerStore(selectedChild);
  return useIsGuardian() ? { guardianName, child } : null;
}

function HeaderSwitcher() {
  return (
    <View style={styles.headerRight}>
      <PlayerSwitcherTrigger />
    </View>
  );
}

/** The user's tabs. Every other route is declared without a button, so that paths still reach it. */
export function RoleTabs() {
  const roles = useAuthStore((state) => state.user?.tavmir_roles);
  const family = useFamily();
  const queryClient = useQueryClient();
  const path = usePathname();
  const insets = useSafeAreaInsets();
  const heldScale = useHeldScale(FIXED_ROOM_SCALE);
  const scale = useTextScale(FIXED_ROOM_SCALE);

  const tabs = buildNavTabs(roles);

  return (
    <Tabs
      activityEnabled
      screenOptions={{
        tabBarActiveTintColor: theme.blue,
        tabBarInactiveTintColor: '#969696',
        // Left to itself, the bar goes by the window's width and not by its own.
        tabBarLabelPosition: 'below-icon',
        tabBarStyle: [styles.bar, { height: BAR_HEIGHT + insets.bottom }],
        tabBarAllowFontScaling: !heldScale,
        tabBarLabelStyle: [styles.label, heldScale ? scaledType(LABEL_TYPE, heldScale) : null],
        sceneStyle: styles.surface,
        headerStyle: styles.surface,
        headerTitleAllowFontScaling: !heldScale,
        headerTitleStyle: [styles.title, heldScale ? scaledType(TITLE_TYPE, heldScale) : null],
        headerTintColor: '#FDFDFD',
        headerShadowVisible: false,
        headerRight: family ? () => <HeaderSwitcher /> : undefined,
      }}
    >
      {tabs.map((tab) => {
        const { title, icon } = tabAppearance(tab, family);
        const isWide = tab.key === 'jugadors' && !family?.child;
        return (
          <Tabs.Screen
            key={tab.key}
            name={tab.key}
            options={{
              title,
              headerShown: showsTabHeader(tab.key, path),
              tabBarButtonTestID: `tab-${tab.key}`,
              tabBarItemStyle: isWide && { flexGrow: CHILDREN_TAB_SHARE * scale },
              tabBarIcon: ({ color, size }) => (
                <Icon name={icon} size={size} color={String(color)} />
              ),
            }}
            listeners={{
              tabPress: (event) => {
                // The gate leads straight back, and its answers must still be there.
                if (isGated(queryClient.getQueryData(consentStatusQuery().queryKey))) interrupt();
                // A choice even in the child's file, where a sent form may have led.
                else if (tab.key === 'jugadors' && family?.child)
                  chooseChild(Number(family.child.id));
                const target = tabPressTarget(tab.key, path, family);
                if (target === null) return selectChildOfTab(tab.key);
                event.preventDefault();
                router.replace(target);
              },
            }}
          />
        );
      })}
      {routesWithoutButton(tabs).map((name) => (
        <Tabs.Screen key={name} name={name} options={{ href: null, headerShown: false }} />
      ))}
    </Tabs>
  );
}

const styles = StyleSheet.create({
  bar: { backgroundColor: '#070E1F', borderTopWidth: 1, borderColor: '#1A3A6E' },
  // A label may use most of its button's padding. The browser would hold it to 100%.
  label: {
    alignSelf: 'stretch',
    maxWidth: '150%',
    marginHorizontal: -4,
    fontFamily: fonts.medium,
    lineHeight: LABEL_TYPE.lineHeight,
  },
  surface: { backgroundColor: SHELL_BACKGROUND },
  title: { fontFamily: fonts.heading },
  headerRight: { paddingRight: 16 },
});
