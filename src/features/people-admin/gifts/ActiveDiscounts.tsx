/*
 * Shows a player's subscriptions, each with its discount and three ways to change it: quick chips,
 * a typed percentage and a removal link. All three end in onSet, which adds the subscription id
 * and hands the percentage to one shared mutation. The stored percentage comes back through the
 * subscriptions prop, and that return is what empties the typed field.
 */
import { useState } from 'react';

import type { AdminSubscription } from '@/api-client';
import { t } from '@/i18n';
import { formatEuros } from '@/lib/money';
import { joinWithDots, nomesDigits } from '@/lib/text';
import {
  Button,
  ChipChoice,
  Column,
  EmptyCard,
  IconText,
  Input,
  ListCard,
  Row,
  Section,
  Text,
  TextLink,
} from '@/ui';

import { potAplicar, QUICK_PERCENTS } from './giftRules';
import { type GiftContext, useSubscriptionDiscount } from './useGiftActions';

const QUICK_OPTIONS = QUICK_PERCENTS.map((value) => ({ value, label: `${value} %` }));
/**
 * Enough to type 100. Values from 101 to 999 still fit, and potAplicar keeps the button disabled
 * for them.
 */
const MOST_DIGITS = 3;

type Props = {
  subscriptions: readonly AdminSubscription[];
  loadFailed: boolean;
  context: GiftContext;
};

export function ActiveDiscounts({ subscriptions, loadFailed, context }: Props) {
  // Called before the early returns, as hooks must run in the same order on every render.
  const setDiscount = useSubscriptionDiscount(context, subscriptions);
  // Checked before the length: the screen passes an empty list when there is no data, so a failed
  // load would otherwise look like a player without subscriptions.
  if (loadFailed) {
    return (
      <Section title={t('admin.grant.activeDiscount')}>
        <EmptyCard loadFailed />
      </Section>
    );
  }
  if (subscriptions.length === 0) return null;

  return (
    <Section title={t('admin.grant.activeDiscount')}>
      <ListCard>
        {subscriptions.map((subscription) => (
          <SubscriptionBlock
            key={subscription.id}
            subscription={subscription}
            onSet={(percent) => setDiscount({ subscriptionId: subscription.id, percent })}
          />
        ))}
      </ListCard>
      <Text variant="caption" tone="tertiary">
        {t('admin.grant.percentHint')}
      </Text>
    </Section>
  );
}

type BlockProps = {
  subscription: AdminSubscription;
  /** Null removes the discount. */
  onSet: (percent: number | null) => void;
};

function SubscriptionBlock({ subscription, onSet }: BlockProps) {
  const { id, plan_name, price_cents, discount_percent: percent, has_stripe } = subscription;
  const [typed, setTyped] = useState('');
  // Emptied once it is stored: the tap may be ignored, as when the row has just moved.
  const [drawnPercent, setDrawnPercent] = useState(percent);
  // With 35 typed, a stored 35 empties the field, but a 10 set by somebody else leaves it. No
  // discount counts as 0, so a typed 0 is emptied once the discount is gone. Updating drawnPercent
  // first stops the render from repeating.
  if (percent !== drawnPercent) {
    setDrawnPercent(percent);
    if (Number(typed) === (percent ?? 0)) setTyped('');
  }

  // Apply sends Number(typed) || null, so "0" goes out as null, a removal. An empty field would
  // give null too, which is why potAplicar must refuse it.
  return (
    <Column gap="md" pad="lg" testID={`sub-${id}`}>
      <Column gap="xxs">
        <Text variant="strong">{plan_name}</Text>
        <Text variant="small">
          {joinWithDots(formatEuros(price_cents), percent ? `${percent} % de descompte` : null)}
        </Text>
      </Column>
      <ChipChoice<number>
        options={QUICK_OPTIONS}
        value={percent}
        onChange={onSet}
        testIDPrefix={`sub-${id}-set`}
      />
      <Row reflow>
        <Input
          flex
          value={typed}
          clean={(text) => nomesDigits(text).slice(0, MOST_DIGITS)}
          onChangeText={setTyped}
          keyboardType="number-pad"
          placeholder="%"
          aria-label={joinWithDots('Percentatge de descompte', plan_name)}
          testID={`sub-${id}-pct-input`}
        />
        <Button
          variant="outline"
          disabled={!potAplicar(typed)}
          onPress={() => onSet(Number(typed) || null)}
          testID={`sub-${id}-pct-apply`}
        >
          {t('admin.grant.apply')}
        </Button>
      </Row>
      {percent ? (
        <TextLink tone="danger" icon="x" onPress={() => onSet(null)} testID={`sub-${id}-clear`}>
          {t('admin.grant.removeDiscount')}
        </TextLink>
      ) : null}
      {has_stripe ? null : <IconText icon="info">{t('admin.grant.noStripeNote')}</IconText>}
    </Column>
  );
}
