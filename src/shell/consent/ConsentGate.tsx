import { useQuery } from '@tanstack/react-query';
import { router, usePathname } from 'expo-router';
import { StyleSheet, View } from 'react-native';

import { t } from '@/i18n';
import { leaveApp } from '@/platform/hardwareBack';
import { consentStatusQuery } from '@/queries/accounts';
import { Button, EmptyState, T, useBackAction } from '@/ui';

import { Redirect } from '../back';
import { useFillsEnObrirElPany } from '../family/useFamilyPlayers';
import { useIsGuardian } from '../roles';
import { routes } from '../routes';
import { isGated, shouldRedirectToConsent } from './consentRules';

const STATUS_STALE_MS = 300_000;

/**
 * Keeps an imported family on the consent screen until it has answered. Mount it last in the
 * signed-in layout: it covers any other screen for as long as the redirect takes.
 */
export function ConsentGate() {
  return useIsGuardian() ? <FamilyGate /> : null;
}

function FamilyGate() {
  const { data: status } = useQuery({ ...consentStatusQuery(), staleTime: STATUS_STALE_MS });
  const path = usePathname();

  useFillsEnObrirElPany(status?.complete);
  // There is nowhere to go back to: every other screen leads here again.
  useBackAction(isGated(status) ? leaveApp : undefined);

  if (!shouldRedirectToConsent(status, path)) return null;
  return (
    <View style={[StyleSheet.absoluteFill, styles.cover]} testID="consent-gate-overlay">
      <Redirect key={path} href={routes.consent} />
      <EmptyState
        icon="shield"
        tone="accent"
        title={t('consent.gate.title')}
        text={t('consent.gate.body')}
      >
        <Button size="lg" full testID="consent-gate-cta" onPress={openConsentScreen}>
          {t('consent.gate.cta')}
        </Button>
      </EmptyState>
    </View>
  );
}

function openConsentScreen() {
  router.replace(routes.consent);
}

const styles = StyleSheet.create({
  cover: { backgroundColor: T.bg },
});
