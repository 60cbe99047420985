import { usePathname } from 'expo-router';
import { Tabs } from 'expo-router/js-tabs';
import { StyleSheet } from 'react-native';

import { isPlayerFile, Redirect } from '@/shell/back';
import { PlayerSwitcherTrigger } from '@/shell/family/PlayerSwitcherTrigger';
import { GestEnrereVoraEsquerra } from '@/shell/GestEnrereVoraEsquerra';
import { useTextParam } from '@/shell/routeParams';
import { routes } from '@/shell/routes';
import { fonts, Icon, ProveidorIdFitxa, ScreenHeader, space, T } from '@/ui';

import { FILE_TABS } from './fileTabs';
import { useFileChild } from './useFileChild';
import { useLeaveFile } from './useLeaveFile';

/** The frame of a child's file. It checks no role: each tab and the server decide what is allowed. */
export function PlayerDetailLayout() {
  const id = useTextParam('id');
  const { child, fallbackId } = useFileChild(id);
  const leaveFile = useLeaveFile();
  const isOnTabRoot = isPlayerFile(usePathname());

  const header = () => (
    <ScreenHeader
      title={child?.first_name}
      titleTestID="player-file-title"
      onBack={leaveFile}
      rightSlot={<PlayerSwitcherTrigger />}
    />
  );

  return (
    <ProveidorIdFitxa id={id ?? undefined}>
      {fallbackId === null ? null : <Redirect href={routes.players.file(fallbackId)} />}
      <GestEnrereVoraEsquerra enabled={isOnTabRoot} onTornarEnrere={leaveFile}>
        <Tabs
          activityEnabled
          backBehavior="none"
          // The app's own tab bar lies below this one and clears the system's navigation bar.
          safeAreaInsets={{ bottom: 0 }}
          screenOptions={{
            header,
            sceneStyle: styles.scene,
            // In a split screen the labels would stand beside the icons.
            tabBarLabelPosition: 'below-icon',
            tabBarStyle: styles.bar,
            tabBarIconStyle: styles.icon,
            tabBarAllowFontScaling: false,
            tabBarLabelStyle: styles.label,
            tabBarActiveTintColor: T.teal,
            tabBarInactiveTintColor: T.tSecondary,
          }}
        >
          {FILE_TABS.map(({ name, label, title, icon, testID }) => (
            <Tabs.Screen
              key={name}
              name={name}
              options={{
                title,
                tabBarLabel: label,
                tabBarButtonTestID: testID,
                tabBarIcon: ({ color }) => <Icon name={icon} size={18} color={String(color)} />,
              }}
            />
          ))}
        </Tabs>
      </GestEnrereVoraEsquerra>
    </ProveidorIdFitxa>
  );
}

const styles = StyleSheet.create({
  scene: { backgroundColor: T.bg },
  bar: {
    paddingHorizontal: space.xs,
    backgroundColor: T.surface,
    borderTopWidth: 1,
    borderTopColor: T.borderSubtle,
  },
  icon: { height: 24 },
  // Six labels fit a narrow phone only by using their buttons' padding, and have no room to grow.
  label: { fontFamily: fonts.medium, lineHeight: 14, maxWidth: 72, marginHorizontal: -7 },
});
