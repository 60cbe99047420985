import { BottomTabBarHeightContext } from 'expo-router/js-tabs';

import { ScreenModal } from '@/ui';

import { PublicLeagueScreen } from './PublicLeagueScreen';

/** The league's page over the wizard, which a navigation would reset. */
export function LeaguePageModal({ open, onClose }: { open: boolean; onClose: () => void }) {
  return (
    <ScreenModal
      visible={open}
      animationType="slide"
      statusBarTranslucent
      navigationBarTranslucent
      onRequestClose={onClose}
    >
      {/* The modal covers the tab bar, so the page has to clear the system's bar by itself. */}
      <BottomTabBarHeightContext value={0}>
        <PublicLeagueScreen onClose={onClose} />
      </BottomTabBarHeightContext>
    </ScreenModal>
  );
}
