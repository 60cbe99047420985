/*
 * Defines the wizard's state and the reducer that is its only way to change. The state is the
 * answers plus the chosen form and current step, and the form decides which steps exist. Text
 * answers are kept as typed and are interpreted elsewhere.
 */
import { stepsFor, type BillingForm, type WizardStep } from './billingForms';
import {
  defaultFares,
  emptyAllowance,
  emptyFare,
  emptyGroup,
  INTERNAL_FARE_CODE,
  type WizardAllowance,
  type WizardFare,
  type WizardGroup,
} from './drafts';

export type WizardAnswers = {
  name: string;
  activityTypeId: number | null;
  areaId: number | null;
  serviceTypeId: number | null;
  schoolId: number | null;
  groups: WizardGroup[];
  fares: WizardFare[];
  allowances: WizardAllowance[];
};

export type WizardState = WizardAnswers & { step: WizardStep; form: BillingForm | null };

type WizardAction =
  | { type: 'selectForm'; form: BillingForm }
  | { type: 'edit'; changes: Partial<WizardAnswers> }
  | { type: 'move'; steps: 1 | -1 };

export const INITIAL_WIZARD: WizardState = {
  step: 'form',
  form: null,
  name: '',
  activityTypeId: null,
  areaId: null,
  serviceTypeId: null,
  schoolId: null,
  groups: [emptyGroup()],
  fares: [emptyFare(INTERNAL_FARE_CODE)],
  allowances: [emptyAllowance(), emptyAllowance()],
};

/** Starts the drafts afresh, keeping only the answers that the new form also asks for. */
export function selectForm(state: WizardState, form: BillingForm): WizardState {
  // The groups and allowances are the very objects of INITIAL_WIZARD, so drafts must be replaced
  // and never mutated, or a later reset would bring back old input. The step also returns to the
  // first one.
  return {
    ...INITIAL_WIZARD,
    form,
    name: state.name,
    serviceTypeId: form.serviceTypePick ? state.serviceTypeId : null,
    schoolId: form.needsSchool ? state.schoolId : null,
    fares: defaultFares(form),
  };
}

export function wizardReducer(state: WizardState, action: WizardAction): WizardState {
  switch (action.type) {
    case 'selectForm':
      return selectForm(state, action.form);
    case 'edit':
      return { ...state, ...action.changes };
    case 'move': {
      const steps = stepsFor(state.form);
      // A move past either end finds no step and stays put. With form, basics, prices and review,
      // moving on from review looks up index 4, which is undefined, so review remains.
      return { ...state, step: steps[steps.indexOf(state.step) + action.steps] ?? state.step };
    }
  }
}
