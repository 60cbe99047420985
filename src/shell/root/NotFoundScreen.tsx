import { router } from 'expo-router';

import { t } from '@/i18n';
import { Button, EmptyState, Screen } from '@/ui';

import { routes } from '../routes';

export function NotFoundScreen() {
  return (
    <Screen>
      <EmptyState icon="compass" title={t('notFoundScreen.title')} text={t('notFoundScreen.body')}>
        <Button testID="not-found-home" onPress={() => router.replace(routes.root)}>
          {t('notFoundScreen.cta')}
        </Button>
      </EmptyState>
    </Screen>
  );
}
