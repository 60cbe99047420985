/*
 * Shows the ways of charging under their group headings and reports the one that is pressed. The
 * texts are looked up by group and form key, so a new row in the table also needs its
 * translations.
 */
import { t, tCode } from '@/i18n';
import { ChoiceRow, Section, StepHeading } from '@/ui';

import { BILLING_FORM_GROUPS, type BillingForm } from '../billingForms';

type FormStepProps = { chosen: BillingForm | null; onSelect: (form: BillingForm) => void };

/**
 * The selected row is found by comparing objects, so `chosen` must be the very entry from the
 * table, since an equal copy would show nothing as selected.
 */
export function FormStep({ chosen, onSelect }: FormStepProps) {
  return (
    <>
      <StepHeading
        title={t('admin.novaActivitat.stepForm')}
        intro={t('admin.novaActivitat.formIntro')}
      />
      {BILLING_FORM_GROUPS.map(([group, forms]) => (
        <Section key={group} title={tCode('admin.novaActivitat.group', group)}>
          {forms.map((form) => (
            <ChoiceRow
              key={form.key}
              label={tCode('admin.novaActivitat.form', form.key)}
              sub={tCode('admin.novaActivitat.formHint', form.key)}
              selected={form === chosen}
              onPress={() => onSelect(form)}
              testID={`form-${form.key}`}
            />
          ))}
        </Section>
      ))}
    </>
  );
}
