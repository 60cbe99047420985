import { t } from '@/i18n';
import { BackScreen } from '@/shell/back';
import { routes } from '@/shell/routes';
import { EmptyState } from '@/ui';

/** Stands in for a screen about a player whom the link does not name, or who could not be loaded. */
export function MissingPlayer({ title }: { title: string }) {
  return (
    <BackScreen title={title} fallback={routes.admin.players}>
      <EmptyState icon="user" text={t('common.noData')} />
    </BackScreen>
  );
}
