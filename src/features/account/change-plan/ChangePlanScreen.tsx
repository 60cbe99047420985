/*
 * Lets a family move a subscription to another price and, if the choice has too little room, pick
 * the one group to keep. The linked subscription goes to a form whose single useChangePlan call
 * holds both picks. The price and group sections receive that same object, draw from it and report
 * presses back to it, so a press on a price can make the group section appear, vanish or lose its
 * selection. The checks and the sending belong to the hook's confirm.
 */
import type { Subscription } from '@/api-client';
import { t } from '@/i18n';
import { shortWeekdayName, timeRange } from '@/lib/dates';
import { formatEuros } from '@/lib/money';
import { joinWithDots } from '@/lib/text';
import { BackScreen, type BackScreenProps } from '@/shell/back';
import { routes } from '@/shell/routes';
import { Button, Card, ChoiceRow, EmptyState, ListCard, Notice, Section, Text } from '@/ui';

import { pendingChangeText } from '../subscription/subscriptionRules';
import { useLinkedSubscription } from '../subscription/useLinkedSubscription';
import { choiceLine } from './changePlanRules';
import { useChangePlan } from './useChangePlan';

type FormProps = { form: ReturnType<typeof useChangePlan> };

export function ChangePlanScreen() {
  const { subscription, isLoading } = useLinkedSubscription();
  // The key ties the form's state to one subscription: when another id arrives React mounts a new
  // form, so a price picked for the first cannot be sent for the second.
  if (subscription) return <ChangePlanForm key={subscription.id} subscription={subscription} />;

  // Reached both while loading and when no subscription was found; the loading flag tells Frame
  // which of the two it is.
  return (
    <Frame loading={isLoading}>
      <EmptyState icon="search" text={t('changePlan.notFound')} />
    </Frame>
  );
}

/**
 * The props are spread last, so a title or fallback given by a caller would win over the ones set
 * here.
 */
function Frame(props: BackScreenProps) {
  return <BackScreen title={t('changePlan.title')} fallback={routes.account.home} {...props} />;
}

function ChangePlanForm({ subscription }: { subscription: Subscription }) {
  // Called here because the hook needs a subscription, and ChangePlanScreen could only call it
  // conditionally, which React forbids.
  const form = useChangePlan(subscription);

  return (
    <Frame loading={form.isLoading}>
      <Notice icon="calendar" text={t('changePlan.info')} />
      <Section title={t('changePlan.currentLabel')}>
        <Card reflow row gap="md">
          <Text variant="heading" flex>
            {subscription.plan?.name}
          </Text>
          <Text variant="strong">{formatEuros(subscription.plan_price?.amount_cents)}</Text>
        </Card>
      </Section>
      {subscription.pending_price_id != null ? (
        <Notice tone="warning" icon="clock" text={pendingChangeText(subscription)} />
      ) : null}
      {subscription.end_reason ? (
        <Notice
          tone="warning"
          icon="rotate-ccw"
          text={t('changePlan.resumesCancel')}
          testID="resume-banner"
        />
      ) : null}
      <PriceChoices form={form} />
      {form.groups.length > 0 ? <GroupChoices form={form} /> : null}
      <Button
        size="lg"
        full
        disabled={!form.canConfirm}
        loading={form.isSending}
        onPress={form.confirm}
        testID="confirm-change"
      >
        {t('changePlan.confirmCta')}
      </Button>
    </Frame>
  );
}

/**
 * Selection goes by price id, since one plan can fill several rows with the same name.
 */
function PriceChoices({ form }: FormProps) {
  return (
    <Section title={t('changePlan.pickTarget')}>
      {form.choices.length === 0 ? <ListCard emptyText={t('changePlan.noTargets')} /> : null}
      {form.choices.map(({ plan, price }) => (
        <ChoiceRow
          key={price.id}
          label={plan.name}
          sub={choiceLine(price)}
          selected={price.id === form.choice?.price.id}
          disabled={form.isSending}
          onPress={() => form.choosePrice(price.id)}
          testID={`plan-choice-${price.id}`}
        />
      ))}
    </Section>
  );
}

/**
 * Comparing objects works because keptGroup is looked up in this same groups array during the same
 * render.
 */
function GroupChoices({ form }: FormProps) {
  return (
    <Section title={t('changePlan.pickKeep')}>
      <Text variant="small">{t('changePlan.pickKeepHelp')}</Text>
      {form.groups.map((group) => (
        <ChoiceRow
          key={group.schedule_id}
          label={group.name || group.activity_name}
          sub={joinWithDots(
            shortWeekdayName(group.day_of_week),
            timeRange(group.start_time, group.end_time),
          )}
          selected={group === form.keptGroup}
          disabled={form.isSending}
          onPress={() => form.keepGroup(group.schedule_id)}
          testID={`keep-group-${group.schedule_id}`}
        />
      ))}
    </Section>
  );
}
