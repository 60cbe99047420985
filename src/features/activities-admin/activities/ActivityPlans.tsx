/*
 * Lists the plans of an activity, each row opening its plan, or puts a card in their place when
 * there are none. That card depends on the kind of activity: a club one gets just a note, while
 * any other also gets a button to the catalogue.
 */
import { router } from 'expo-router';

import type { Activity } from '@/api-client';
import { t } from '@/i18n';
import { routes } from '@/shell/routes';
import { Button, Card, ListCard, ListRow, Section, Text } from '@/ui';

export function ActivityPlans({ activity }: { activity: Activity }) {
  // A record that comes without plans is treated as having none.
  const plans = activity.plans ?? [];

  // An activity without a type counts as a non-club one.
  return (
    <Section title={t('admin.activityDetail.planSection')}>
      {plans.length === 0 ? (
        <NoPlanCard isClub={Boolean(activity.activity_type?.is_club)} />
      ) : (
        <ListCard>
          {plans.map((plan) => (
            <ListRow
              key={plan.id}
              testID={`activity-plan-${plan.id}`}
              icon="tag"
              title={plan.name}
              sub={t('admin.activityDetail.planManagePrices')}
              onPress={() => router.push(routes.admin.plan(plan.id))}
            />
          ))}
        </ListCard>
      )}
    </Section>
  );
}

/** A club activity is priced on its groups, so it lacks nothing. */
function NoPlanCard({ isClub }: { isClub: boolean }) {
  return (
    <Card gap="md">
      <Text variant="small">
        {t(isClub ? 'admin.activityDetail.planClubNote' : 'admin.activityDetail.planNoneNote')}
      </Text>
      {isClub ? null : (
        <Button variant="outline" icon="tag" onPress={() => router.push(routes.admin.catalog)}>
          {t('admin.activityDetail.planCreateCta')}
        </Button>
      )}
    </Card>
  );
}
