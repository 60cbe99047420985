import { t } from '@/i18n';
import { BackScreen } from '@/shell/BackScreen';
import { routes } from '@/shell/routes';
import { EmptyState } from '@/ui';

/** Stands in for a group's form when its link leads to nothing. */
export function MissingGroupScreen({
  title,
  activityId,
}: {
  title: string;
  activityId: number | null;
}) {
  const fallback =
    activityId === null ? routes.admin.activities : routes.admin.activity(activityId);
  return (
    <BackScreen title={title} fallback={fallback}>
      <EmptyState icon="inbox" text={t('common.noData')} />
    </BackScreen>
  );
}
