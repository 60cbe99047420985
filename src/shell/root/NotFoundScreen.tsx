/*
 * Answers a path that matches no route. Its button hands over to the root route, where `RootIndex`
 * chooses between the home and the landing.
 */
import { t } from '@/i18n';
import { Button, EmptyState, Screen } from '@/ui';

import { useHandOver } from '../back';
import { routes } from '../routes';

export function NotFoundScreen() {
  const handOver = useHandOver();

  return (
    <Screen>
      <EmptyState icon="compass" title={t('notFoundScreen.title')} text={t('notFoundScreen.body')}>
        <Button testID="not-found-home" onPress={() => handOver(routes.root)}>
          {t('notFoundScreen.cta')}
        </Button>
      </EmptyState>
    </Screen>
  );
}
