/*
 * Asks for the name and for whatever else the chosen form requires before its later steps. The
 * form's kind and flags decide which fields appear, the lookups supply the options, and each
 * choice goes straight to the shared answers through `edit`. These conditions mirror the ones in
 * `missingBasic`: a field required there but hidden here would leave the next button blocked with
 * no way to answer.
 */
import { t } from '@/i18n';
import { optionsOf } from '@/lib/options';
import { ChipChoice, CrossPlatformSelect, Field, Input, ListCard, StepHeading } from '@/ui';

import { isPickableService } from '../billingForms';
import type { StepProps } from '../useWizard';

/**
 * Both sets of texts have the same three keys, so the field can use either without further cases.
 * `as const` keeps the literal types, which a function taking only known text keys needs.
 */
const ACTIVITY_NAME = {
  label: 'admin.novaActivitat.nameLabel',
  placeholder: 'admin.novaActivitat.namePlaceholder',
  hint: 'admin.novaActivitat.nameHint',
} as const;

const PLAN_NAME = {
  label: 'admin.novaActivitat.planNameLabel',
  placeholder: 'admin.novaActivitat.planNamePlaceholder',
  hint: 'admin.novaActivitat.planNameHint',
} as const;

/**
 * Only the area can be cleared again, because it is the one choice here that the step does not
 * require. The service types are filtered before they become options, so those that cannot be
 * picked are never offered.
 */
export function BasicsStep({ form, answers, edit, lookups }: StepProps) {
  // Only an activity has a type and an area. The `combo`, `tiers` and `membership` forms create a
  // plan, so these two fields are hidden and the name is worded for a plan.
  const isActivity = form.kind === 'activity';
  const nameTexts = isActivity ? ACTIVITY_NAME : PLAN_NAME;

  return (
    <>
      <StepHeading title={t('admin.novaActivitat.stepBasics')} />
      <ListCard>
        <Field last label={t(nameTexts.label)} hint={t(nameTexts.hint)}>
          <Input
            placeholder={t(nameTexts.placeholder)}
            value={answers.name}
            onChangeText={(name) => edit({ name })}
            testID="wizard-name"
          />
        </Field>
        {isActivity ? (
          <Field
            last
            label={t('admin.novaActivitat.typeLabel')}
            hint={t('admin.novaActivitat.typeHint')}
          >
            <ChipChoice
              options={optionsOf(lookups.activityTypes)}
              value={answers.activityTypeId}
              onChange={(activityTypeId) => edit({ activityTypeId })}
              testIDPrefix="wizard-type"
            />
          </Field>
        ) : null}
        {isActivity ? (
          <Field last label={t('admin.arees.fieldLabel')} hint={t('admin.novaActivitat.areaHint')}>
            <ChipChoice
              options={optionsOf(lookups.areas)}
              value={answers.areaId}
              onChange={(areaId) => edit({ areaId })}
              onClear={() => edit({ areaId: null })}
              testIDPrefix="wizard-area"
            />
          </Field>
        ) : null}
        {form.serviceTypePick ? (
          <Field
            last
            label={t('admin.novaActivitat.serviceTypeLabel')}
            hint={t('admin.novaActivitat.serviceTypeHint')}
          >
            <ChipChoice
              options={optionsOf(lookups.serviceTypes.filter(isPickableService))}
              value={answers.serviceTypeId}
              onChange={(serviceTypeId) => edit({ serviceTypeId })}
              testIDPrefix="wizard-service"
            />
          </Field>
        ) : null}
        {form.needsSchool ? (
          <Field last label={t('admin.novaActivitat.schoolLabel')}>
            <CrossPlatformSelect
              options={optionsOf(lookups.schools)}
              placeholder={t('admin.novaActivitat.schoolPlaceholder')}
              value={answers.schoolId}
              onValueChange={(schoolId) => edit({ schoolId })}
              testID="wizard-school"
            />
          </Field>
        ) : null}
      </ListCard>
    </>
  );
}
