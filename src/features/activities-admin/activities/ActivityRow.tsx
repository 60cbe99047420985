/*
 * Draws one row of the activity list: a tile with the initial, the name, a line of facts, and
 * below it the plans and the reasons why it cannot be sold, each left out when there is no text
 * for it. The texts and the sales rule come from activityListRules and are only laid out here. A
 * press opens the activity's detail.
 */
import { router } from 'expo-router';

import type { Activity } from '@/api-client';
import { t } from '@/i18n';
import { routes } from '@/shell/routes';
import { Badge, IconBox, ListRow, T, Text } from '@/ui';

import { activityMeta, failsToSell, plansLine, unsellableReasons } from './activityListRules';

export function ActivityRow({ activity }: { activity: Activity }) {
  const tone = activity.is_active ? 'accent' : 'tertiary';
  // Destructuring takes the first character: 'ioga' gives 'I', and an empty or missing name gives
  // '?'.
  const [initial = '?'] = (activity.name ?? '').toUpperCase();
  const plans = plansLine(activity);
  const reasons = unsellableReasons(activity);

  return (
    <ListRow
      testID={`activity-row-${activity.id}`}
      title={activity.name}
      sub={activityMeta(activity)}
      left={
        <IconBox tone={tone}>
          <Text variant="heading" tone={tone}>
            {initial}
          </Text>
        </IconBox>
      }
      badge={<ActivityBadges activity={activity} />}
      onPress={() => router.push(routes.admin.activity(activity.id))}
    >
      {plans ? (
        <Text variant="caption" tone="accent" numberOfLines={2}>
          {plans}
        </Text>
      ) : null}
      {reasons ? (
        <Text variant="caption" tone="warning">
          {reasons}
        </Text>
      ) : null}
    </ListRow>
  );
}

function ActivityBadges({ activity }: { activity: Activity }) {
  return (
    <>
      {activity.is_public ? (
        <Badge color={T.sProxima}>{t('admin.activitats.publicBadge')}</Badge>
      ) : null}
      {failsToSell(activity) ? (
        <Badge tone="warning" icon="alert-triangle">
          {t('admin.activitats.notSellable')}
        </Badge>
      ) : null}
    </>
  );
}
