/*
 * Closes an enrolment with the kit add-ons, the trial note and the pay button, whose label depends
 * on whether the plan is free. Ticking an add-on dispatches to the wizard, and the order that
 * comes back drives the checkboxes, the missing-kit warning, the total and whether the button is
 * enabled. Total can also stand alone, without extras.
 */
import { t } from '@/i18n';
import { formatEuros } from '@/lib/money';
import { Button, ChoiceRow, Column, Notice, Text } from '@/ui';

import { addonCents, isOrderComplete, lacksKit, type Order, subtotalCents } from './order';
import { isFreePlan, kitAddons } from './planRules';
import type { Wizard } from './useEnrollWizard';

type Props = { wizard: Wizard; order: Order };

/** The foot of the last step: the add-ons, when the first charge falls, and the button. */
export function PayBlock({ wizard, order, noteTestID }: Props & { noteTestID: string }) {
  return (
    <>
      <KitAddons wizard={wizard} order={order} />
      {wizard.trialNote ? (
        <Notice icon="calendar" text={wizard.trialNote} testID={noteTestID} />
      ) : null}
      <Button
        size="lg"
        full
        disabled={!isOrderComplete(order, wizard.capacity)}
        loading={wizard.isSubmitting}
        onPress={wizard.pay}
      >
        {t(isFreePlan(order.plan) ? 'enroll.enrollFree' : 'enroll.pay')}
      </Button>
    </>
  );
}

type TotalProps = { order: Order; extraCents?: number; testID: string };

/** An unknown price has no total: a zero would promise a free enrolment. */
export function Total({ order, extraCents = 0, testID }: TotalProps) {
  // Tested against null and not by truthiness, so a known subtotal of 0 is still shown. A subtotal
  // of 4500 with 1500 of extras is shown as 6000 cents, formatted in euros.
  const cents = subtotalCents(order);
  if (cents === null) return null;

  return (
    <Text variant="heading" align="right" testID={testID}>
      {`${t('enroll.total')}: ${formatEuros(cents + extraCents)}`}
    </Text>
  );
}

function KitAddons({ wizard, order }: Props) {
  const addons = kitAddons(order.plan, order.price);
  // Returning here also skips the warning and the total, so neither appears without an add-on to
  // tick.
  if (addons.length === 0) return null;
  const extraCents = addonCents(order);

  return (
    <Column gap="md">
      {addons.map(({ id, amount_cents }) => (
        <ChoiceRow
          key={id}
          kind="checkbox"
          testID={`addon-${id}`}
          label={t('enroll.addonKit')}
          right={<Text variant="strong" tone="accent">{`+${formatEuros(amount_cents)}`}</Text>}
          selected={order.addonIds.includes(id)}
          onPress={() => wizard.dispatch({ type: 'toggleAddon', id })}
        />
      ))}
      {lacksKit(order) && (
        <Text variant="small" tone="danger" testID="addon-obligatori">
          {t('enroll.addonKitRequired')}
        </Text>
      )}
      {extraCents > 0 && <Total order={order} extraCents={extraCents} testID="addon-total" />}
    </Column>
  );
}
