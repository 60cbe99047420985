import { t } from '@/i18n';
import { BackScreen } from '@/shell/back';
import { routes } from '@/shell/routes';
import { ListCard, ScreenList } from '@/ui';

import { PendingProfileCard } from './PendingProfileCard';
import { useValidationQueue } from './useValidationQueue';

/** The profiles that families have created, which cannot enrol until they are validated here. */
export function ValidacionsScreen() {
  const queue = useValidationQueue();

  return (
    <BackScreen
      title={t('admin.validacions.titol')}
      fallback={routes.admin.home}
      loading={queue.isLoading}
      scroll={false}
    >
      <ScreenList
        refreshable
        gap="lg"
        // Android takes the focus from a field whose row it clips as the keyboard rises.
        removeClippedSubviews={false}
        data={queue.players}
        keyExtractor={({ id }) => String(id)}
        renderItem={({ item }) => <PendingProfileCard player={item} queue={queue} />}
        ListEmptyComponent={<ListCard emptyText={t('admin.validacions.buit')} />}
      />
    </BackScreen>
  );
}
