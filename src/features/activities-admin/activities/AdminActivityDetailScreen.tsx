/*
 * Shows the activity that the route names: its type and name, then the settings form, its plans
 * and its groups. The outer component settles the id; the inner one loads the activity and its
 * groups side by side and shows its content once both have had their first load. If there is still
 * no activity then, the not-found text takes its place.
 */
import { useQuery } from '@tanstack/react-query';

import { t } from '@/i18n';
import { isFirstLoad } from '@/lib/loadState';
import { adminActivityQuery } from '@/queries/activities';
import { activitySchedulesQuery } from '@/queries/schedules';
import { BackScreen, Redirect } from '@/shell/back';
import { useIdParam } from '@/shell/routeParams';
import { routes } from '@/shell/routes';
import { Card, EmptyState, Text, UntilFilled, useFreshRecord, useSendingRows } from '@/ui';

import { ActivityGroups } from './ActivityGroups';
import { ActivityPlans } from './ActivityPlans';
import { ActivitySettings } from './ActivitySettings';
import { ACTIVITY_SAVE } from './useActivityForm';

export function AdminActivityDetailScreen() {
  const activityId = useIdParam();
  // A word in place of the id, as in ".../nova", is taken for the wish to create one.
  if (activityId === null) return <Redirect href={routes.admin.newActivity} />;
  // The key remounts the detail for another id, so no form state passes from one activity to the
  // next.
  return <ActivityDetail key={activityId} activityId={activityId} />;
}

function ActivityDetail({ activityId }: { activityId: number }) {
  const record = useQuery(adminActivityQuery(activityId));
  const groups = useQuery(activitySchedulesQuery(activityId));
  const activity = record.data;
  // Needs to know whether a save of this very activity is under way. Only the settings form waits
  // for the filling; plans and groups stand outside UntilFilled.
  const filling = useFreshRecord(record, {
    isBeingSaved: useSendingRows(ACTIVITY_SAVE)(activityId),
  });

  return (
    <BackScreen
      title={t('admin.activityDetail.title')}
      fallback={routes.admin.activities}
      loading={record.isLoading || isFirstLoad(groups)}
    >
      {activity ? (
        <>
          <Card gap="xs">
            <Text variant="eyebrow" tone="accent">
              {activity.activity_type?.label}
            </Text>
            <Text variant="figure">{activity.name}</Text>
          </Card>
          <UntilFilled filling={filling}>
            <ActivitySettings activityId={activityId} activity={activity} />
          </UntilFilled>
          <ActivityPlans activity={activity} />
          <ActivityGroups activityId={activityId} list={groups} />
        </>
      ) : (
        <EmptyState icon="search" text={t('admin.activityDetail.notFound')} />
      )}
    </BackScreen>
  );
}
