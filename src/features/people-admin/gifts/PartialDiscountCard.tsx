/*
 * Draws the form for a partial discount and says in words what it will cover. The offer comes from
 * the pickers, while the draft, its setter and the apply action come from usePartialDiscount.
 * Typing and toggling change the draft in that hook, which works out canApply again for the
 * button.
 */
import { priceLabel } from '@/features/enrolment';
import { t } from '@/i18n';
import { formatDateDisplay } from '@/lib/dates';
import { Button, Card, ChoiceRow, DatePicker, Input, Row, Section, Text } from '@/ui';

import type { Offer } from './giftRules';
import type { usePartialDiscount } from './useGiftActions';

/**
 * Taken from the hook's return type so that the screen can spread its result. A member renamed
 * there must be renamed here too.
 */
type Props = ReturnType<typeof usePartialDiscount> & { offer: Offer };

/**
 * No picked group means all of them, so an offer with groupIds [] is announced as covering every
 * group, and one with two ids as covering 2.
 */
function scopeText({ plan, price, groupIds }: Offer): string {
  const groups =
    groupIds.length > 0
      ? t('admin.grant.partialScopeGroups', { count: groupIds.length })
      : t('admin.grant.partialScopeAllGroups');
  return t('admin.grant.partialScope', { price: priceLabel(price.code, plan.name ?? ''), groups });
}

/** A discount on a one-off option that the family then buys by itself. */
export function PartialDiscountCard({ offer, draft, change, canApply, isApplying, apply }: Props) {
  // The percentage stays raw text. An empty field still leaves canApply true, because applying it
  // removes the discount.
  const { percent, expires, expiryDate } = draft;
  // Unticking the box hides the date but keeps it in the draft, so ticking it again brings the
  // same date back. The date is sent only while expires is true.
  const validity = expires
    ? t('admin.grant.partialExpiresOn', { date: formatDateDisplay(expiryDate) })
    : t('admin.grant.partialNeverExpires');

  return (
    <Section title={t('admin.grant.partialTitle')}>
      <Card gap="md">
        <Text variant="small">{t('admin.grant.partialHint')}</Text>
        <Text variant="strong" tone="accent" testID="partial-scope">
          {scopeText(offer)}
        </Text>
        <Row reflow>
          <Input
            flex
            value={percent}
            onChangeText={(text) => change({ percent: text })}
            keyboardType="numeric"
            placeholder="%"
            aria-label={t('admin.grant.partialTitle')}
            testID="partial-percent"
          />
          <Button
            variant="outline"
            disabled={!canApply}
            loading={isApplying}
            onPress={apply}
            testID="partial-apply"
          >
            {t('admin.grant.partialApply')}
          </Button>
        </Row>
        <ChoiceRow
          kind="checkbox"
          label={t('admin.grant.partialExpires')}
          sub={validity}
          selected={expires}
          onPress={() => change({ expires: !expires })}
          testID="partial-expires-toggle"
        />
        {expires ? (
          <DatePicker
            value={expiryDate}
            onChange={(date) => change({ expiryDate: date })}
            testID="partial-expires-date"
          />
        ) : null}
        <Text variant="caption" tone="tertiary">
          {t('admin.grant.partialRemoveHint')}
        </Text>
      </Card>
    </Section>
  );
}
