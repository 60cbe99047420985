import { router } from 'expo-router';
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { t } from '@/i18n';
import { interrupt, useTornarEnrere } from '@/shell/back';
import { GestEnrereVoraEsquerra } from '@/shell/GestEnrereVoraEsquerra';
import { routes } from '@/shell/routes';
import { BackIcon, Column, Row, space, T, TextLink } from '@/ui';

import { KeyboardAwareScreen } from './KeyboardAwareScreen';
import { VersionLine } from './VersionLine';

type Props = {
  /** What the back swipe does on a later step. The first step has none: it leaves the screen. */
  onStepBack?: () => void;
  children: ReactNode;
};

/** The page around each step of signing in and of registering. */
export function AuthFrame({ onStepBack, children }: Props) {
  const { top } = useSafeAreaInsets();
  const leave = useTornarEnrere(routes.public.landing);

  return (
    <KeyboardAwareScreen backgroundColor={T.bg}>
      <GestEnrereVoraEsquerra
        onTornarEnrere={onStepBack ?? leave}
        style={[styles.page, { paddingTop: top + 14 }]}
      >
        {!onStepBack && (
          <Row>
            <BackIcon onPress={leave} />
          </Row>
        )}
        <Column gap="xl" justify="center" style={styles.step}>
          {children}
        </Column>
        <Column>
          <TextLink center icon="book-open" testID="link-continguts" onPress={openFeed}>
            {t('landing.continguts')}
          </TextLink>
          <VersionLine />
        </Column>
      </GestEnrereVoraEsquerra>
    </KeyboardAwareScreen>
  );
}

/** The feed invites its readers to sign in, and the step must wait for those who came from it too. */
function openFeed() {
  interrupt();
  router.push(routes.public.feed);
}

const styles = StyleSheet.create({
  page: { flexBasis: 'auto', flexShrink: 0, padding: space.xxl },
  step: { flexGrow: 1, paddingBottom: space.xxl },
});
