/*
 * Collects the fares of the chosen form, or shows only a notice when it is free. The price style
 * decides whether fares can be added, and `showMaxSchedules` whether each one asks for a number of
 * groups. Changes to a single fare pass through the cards, which return the whole list for `edit`.
 */
import { t } from '@/i18n';
import { readCents } from '@/lib/money';
import { Button, Field, Input, Notice, StepHeading } from '@/ui';

import { LimitInput } from '../../group-form/groupFields';
import { farePlaceholderKey, type BillingForm } from '../billingForms';
import { emptyFare, INTERNAL_FARE_CODE, type WizardFare } from '../drafts';
import type { StepProps } from '../useWizard';
import { DraftCards } from './DraftCards';

export function PricesStep({ form, answers: { fares }, edit }: StepProps) {
  const title = t('admin.novaActivitat.step4');
  // Returns before any fare is drawn, so a free form never shows an amount field that its
  // administrator would have no use for.
  if (form.priceStyle === 'free') {
    return (
      <>
        <StepHeading title={title} intro={t('admin.novaActivitat.pricesIntroFree')} />
        <Notice icon="gift" text={t('admin.novaActivitat.freeNote')} />
      </>
    );
  }
  // The add button appears only for the `fares` style. A `single` form therefore stays at one
  // card, and as the last card cannot be removed, it never drops to none.
  return (
    <>
      <StepHeading
        title={title}
        intro={t(
          form.showMaxSchedules
            ? 'admin.novaActivitat.pricesIntroDays'
            : 'admin.novaActivitat.pricesIntro',
        )}
      />
      <DraftCards
        title="admin.novaActivitat.fareN"
        drafts={fares}
        onChange={(changed) => edit({ fares: changed })}
        renderFields={(fare, editFare, index) => (
          <FareFields
            form={form}
            fare={fare}
            edit={editFare}
            index={index}
            isOnlyFare={fares.length === 1}
          />
        )}
      />
      {form.priceStyle === 'fares' ? (
        <Button
          full
          variant="outline"
          icon="plus"
          onPress={() => edit({ fares: [...fares, emptyFare()] })}
        >
          {t('admin.novaActivitat.addFare')}
        </Button>
      ) : null}
    </>
  );
}

type FareFieldsProps = {
  form: BillingForm;
  fare: WizardFare;
  edit: (changes: Partial<WizardFare>) => void;
  index: number;
  /**
   * Comes from the length of the list, so adding or removing a fare can show or hide the name
   * field of the first one.
   */
  isOnlyFare: boolean;
};

/**
 * The name is hidden only if the fare is alone and still has the internal code. A `combo` starts
 * with one fare called `combo`, so its name can be edited, while the single fare of `unic` asks
 * for just an amount. Next to other fares the name is needed to tell them apart. The amount is
 * marked as the last field only when no number of groups follows it.
 */
function FareFields({ form, fare, edit, index, isOnlyFare }: FareFieldsProps) {
  return (
    <>
      {isOnlyFare && fare.code === INTERNAL_FARE_CODE ? null : (
        <Field label={t('admin.novaActivitat.fareCodeLabel')}>
          <Input
            placeholder={t('admin.novaActivitat.fareCodePlaceholder')}
            value={fare.code}
            onChangeText={(code) => edit({ code })}
            testID={`fare-code-${index}`}
          />
        </Field>
      )}
      <Field label={t('admin.novaActivitat.fareAmountLabel')} last={!form.showMaxSchedules}>
        <Input
          keyboardType="decimal-pad"
          placeholder={t(farePlaceholderKey(form))}
          invalid={readCents(fare.amountEur).kind === 'unreadable'}
          value={fare.amountEur}
          onChangeText={(amountEur) => edit({ amountEur })}
          testID={`fare-amount-${index}`}
        />
      </Field>
      {form.showMaxSchedules ? (
        <Field
          label={t('admin.novaActivitat.fareMaxSchedulesLabel')}
          hint={t('admin.novaActivitat.fareMaxSchedulesHint')}
          last
        >
          <LimitInput
            placeholder={t('admin.novaActivitat.fareMaxSchedulesPlaceholder')}
            value={fare.maxSchedules}
            onChangeText={(maxSchedules) => edit({ maxSchedules })}
            testID={`fare-max-${index}`}
          />
        </Field>
      ) : null}
    </>
  );
}
