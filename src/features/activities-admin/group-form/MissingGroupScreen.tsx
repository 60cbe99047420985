import { t } from '@/i18n';
import { BackScreen } from '@/shell/back';
import { routes } from '@/shell/routes';
import { EmptyState, LoadFailedState } from '@/ui';

/** Stands in for a group's form when its link leads to nothing, or the group cannot be loaded. */
export function MissingGroupScreen({
  title,
  activityId,
  onRetry,
}: {
  title: string;
  activityId: number | null;
  /** For a load that has failed. */
  onRetry?: () => void;
}) {
  const fallback =
    activityId === null ? routes.admin.activities : routes.admin.activity(activityId);
  return (
    <BackScreen title={title} fallback={fallback}>
      {onRetry ? (
        <LoadFailedState onRetry={onRetry} />
      ) : (
        <EmptyState icon="inbox" text={t('common.noData')} />
      )}
    </BackScreen>
  );
}
