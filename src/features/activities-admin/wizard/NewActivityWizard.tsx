/*
 * Draws a step-by-step form for creating an activity or a plan, with one step on screen at a time.
 * The lookups are awaited first, and only then is the inner component mounted, so `useWizard`
 * starts with lookups that exist. From then on the wizard state picks the step component, the
 * progress shown in the toolbar and the button at the foot. Steps send their changes back through
 * `wizard.edit`, and the state they change is the one that the button is judged by.
 */
import { t } from '@/i18n';
import { BusyVeil, Button, Column, Eyebrow, ProgressBar, Screen, Text } from '@/ui';

import { stepsFor } from './billingForms';
import { canNext, missingHintKey } from './stepRules';
import { AllowancesStep } from './steps/AllowancesStep';
import { BasicsStep } from './steps/BasicsStep';
import { FormStep } from './steps/FormStep';
import { PricesStep } from './steps/PricesStep';
import { ReviewStep } from './steps/ReviewStep';
import { SchedulesStep } from './steps/SchedulesStep';
import { useWizard } from './useWizard';
import { useWizardLookups, type WizardLookups } from './useWizardLookups';
import type { WizardState } from './wizardState';

/**
 * The `form` step is left out because it takes other props: it runs before there is a chosen form
 * to hand over. A new step name has to be added here too, or the lookup by `state.step` no longer
 * type-checks.
 */
const STEPS = {
  basics: BasicsStep,
  schedules: SchedulesStep,
  allowances: AllowancesStep,
  prices: PricesStep,
  review: ReviewStep,
};

export function NewActivityWizard() {
  const lookups = useWizardLookups();
  return lookups ? <Wizard lookups={lookups} /> : <Screen loading />;
}

function Wizard({ lookups }: { lookups: WizardLookups }) {
  const wizard = useWizard(lookups);
  const { state } = wizard;
  // Null on the first step. The choice of form is also drawn whenever `state.form` is null, so no
  // step component ever gets a missing form.
  const Step = state.step === 'form' ? null : STEPS[state.step];

  return (
    <Column flex>
      {/* The key makes each step start scrolled to its top. */}
      <Screen
        key={state.step}
        title={t('admin.novaActivitat.title')}
        onBack={wizard.goBack}
        toolbar={<Progress {...state} />}
      >
        {Step && state.form ? (
          <Step form={state.form} answers={state} edit={wizard.edit} lookups={lookups} />
        ) : (
          <FormStep chosen={state.form} onSelect={wizard.selectForm} />
        )}
        <StepAction {...wizard} />
      </Screen>
      {/* A fare corrected in an earlier step would not be the one that is created. */}
      {wizard.isCreating ? <BusyVeil /> : null}
    </Column>
  );
}

function Progress({ form, step }: WizardState) {
  // The total depends on the form: with none chosen it is 5, and a `tiers` plan has 4, so its
  // `prices` step is 3 of 4 and the bar stands at 75%.
  const steps = stepsFor(form);
  const n = steps.indexOf(step) + 1;
  const label = t('admin.novaActivitat.stepOf', { n, total: steps.length });
  return (
    <Column padX="xs">
      <Eyebrow tone="accent">{label}</Eyebrow>
      <ProgressBar pct={(n / steps.length) * 100} height={4} label={label} />
    </Column>
  );
}

/**
 * The last step creates instead of moving on. Its button stays disabled while `isCreated` is true,
 * which keeps a second press from creating the same thing twice.
 */
function StepAction({
  state,
  goNext,
  create,
  isCreating,
  isCreated,
}: ReturnType<typeof useWizard>) {
  if (state.step === 'review') {
    return (
      <Button
        full
        size="lg"
        onPress={create}
        disabled={isCreated}
        loading={isCreating}
        testID="wizard-create"
      >
        {t('admin.novaActivitat.createCta')}
      </Button>
    );
  }
  // The same rule yields the hint and blocks the button, so a blocked button shows its reason. The
  // exception is the first step with no form chosen, which is blocked without a hint.
  const hintKey = missingHintKey(state);
  return (
    <Column>
      <Button full size="lg" onPress={goNext} disabled={!canNext(state)} testID="wizard-next">
        {t('common.next')}
      </Button>
      {hintKey ? (
        <Text variant="caption" tone="warning" align="center" testID="wizard-missing">
          {t(hintKey)}
        </Text>
      ) : null}
    </Column>
  );
}
