/*
 * Draws the row that opens the league; the caller gives the test id, as the coach's and the
 * family's home both use it.
 */
import { router } from 'expo-router';

import { t } from '@/i18n';
import { routes } from '@/shell/routes';
import { ListRow } from '@/ui';

export function LeagueRow({ testID }: { testID: string }) {
  return (
    <ListRow
      card
      icon="award"
      iconTone="gold"
      title={t('league.familyTitle')}
      sub={t('league.familySub')}
      testID={testID}
      onPress={() => router.push(routes.league.home)}
    />
  );
}
