/*
 * Lists the plans in titled groups for the wizard's first choice. A plan's row takes one of three
 * forms: one already held leads to its subscription or to the payments, a locked one cannot be
 * pressed, and any other dispatches the choice to the wizard.
 */
import { router } from 'expo-router';

import type { Plan } from '@/api-client';
import { t } from '@/i18n';
import { joinWithDots } from '@/lib/text';
import { routes } from '@/shell/routes';
import {
  EmptyState,
  Icon,
  ListCard,
  ListRow,
  LoadingState,
  Section,
  Text,
  StepHeading,
} from '@/ui';

import { groupPlans, isPlanLocked, isPlanOwned } from './planRules';
import type { Wizard } from './useEnrollWizard';

export function ServiceStep({ wizard }: { wizard: Wizard }) {
  // The list stays hidden while a preselection is pending, so no other plan can be pressed in the
  // meantime.
  if (wizard.isAwaitingPreselection) return <LoadingState />;
  const groups = groupPlans(wizard.plans);

  // The empty message waits for loading to end, so a list still on its way is not taken for an
  // empty one. Ownership is tested before the lock, so a plan already held keeps its link even
  // when the club rule would lock it.
  return (
    <>
      <StepHeading title={t('enroll.step1')} />
      {wizard.arePlansLoading && <LoadingState />}
      {!wizard.arePlansLoading && groups.length === 0 && (
        <EmptyState icon="inbox" text={t('enroll.noPlans')} />
      )}
      {groups.map(({ key, plans }) => (
        <Section key={key} title={t(`enroll.group.${key}`)}>
          <ListCard>
            {plans.map((plan) =>
              isPlanOwned(plan) ? (
                <OwnedPlanRow key={plan.id} plan={plan} />
              ) : (
                <PlanRow
                  key={plan.id}
                  plan={plan}
                  isLocked={isPlanLocked(plan, wizard.clubStatus)}
                  onPress={() => wizard.dispatch({ type: 'choosePlan', plan })}
                />
              ),
            )}
          </ListCard>
        </Section>
      ))}
    </>
  );
}

type PlanRowProps = { plan: Plan; isLocked: boolean; onPress: () => void };

function PlanRow({ plan, isLocked, onPress }: PlanRowProps) {
  // `disabled` is what stops the press; the tone, the padlock and the caption tell the family why.
  return (
    <ListRow
      testID={`plan-row-${plan.id}`}
      title={plan.name}
      titleTone={isLocked ? 'tertiary' : undefined}
      disabled={isLocked}
      chevron={!isLocked}
      right={isLocked && <Icon name="lock" />}
      onPress={onPress}
    >
      {isLocked && (
        <Text variant="caption" testID={`plan-locked-${plan.id}`}>
          {t('enroll.clubOnly')}
        </Text>
      )}
    </ListRow>
  );
}

/** It leads to what the family already holds, and never to a second purchase. */
function OwnedPlanRow({ plan }: { plan: Plan }) {
  // An id, say 12, leads to that subscription's page; without one the plan is shown as paid and
  // the row leads to the payments.
  const subscriptionId = plan.owned_subscription_id;
  const [status, path] = subscriptionId
    ? [
        joinWithDots(t('enroll.ownedBadge'), t('enroll.manageCta')),
        routes.account.subscription(subscriptionId),
      ]
    : [joinWithDots(t('enroll.paidBadge'), t('enroll.viewPaymentsCta')), routes.account.payments];

  return (
    <ListRow
      testID={`plan-row-${plan.id}`}
      title={plan.name}
      titleTone="tertiary"
      onPress={() => router.push(path)}
    >
      <Text variant="caption" tone="accent" testID={`plan-owned-${plan.id}`}>
        {status}
      </Text>
    </ListRow>
  );
}
