/*
 * Holds the wizard's answers and current step in a reducer, and joins them to navigation and to
 * the creation request. The steps report through edit, goNext and goBack move along the form's
 * steps, and create turns the current state into a body and posts it. Activities and plan-only
 * forms go to different endpoints.
 */
import { useReducer } from 'react';

import { catalogWizardApi } from '@/api-client';
import { t } from '@/i18n';
import { PERHAPS_DONE } from '@/lib/errorMessage';
import { useHandOver, useTornarEnrere } from '@/shell/back';
import { routes } from '@/shell/routes';
import { alertError, crossConfirm, useAlertingMutation } from '@/ui';

import type { BillingForm } from './billingForms';
import type { WizardLookups } from './useWizardLookups';
import { buildPlanOnlyPayload, buildWizardPayload } from './wizardPayloads';
import { INITIAL_WIZARD, wizardReducer, type WizardAnswers, type WizardState } from './wizardState';

/** What each step after the choice of form is given. */
export type StepProps = {
  form: BillingForm;
  answers: WizardAnswers;
  edit: (changes: Partial<WizardAnswers>) => void;
  lookups: WizardLookups;
};

async function offerClubScreen(handOver: (link: string) => void) {
  const isAccepted = await crossConfirm({
    title: t('admin.novaActivitat.clubRedirectTitle'),
    message: t('admin.novaActivitat.clubRedirectBody'),
    confirmText: t('admin.novaActivitat.clubRedirectCta'),
  });
  // Declining does nothing, so the wizard stays on the choice of form.
  if (isAccepted) handOver(routes.admin.newClubActivity);
}

/** Builds the body at once: a failure to do so is told as such, and not as a lost answer. */
function creationOf(finished: WizardState, lookups: WizardLookups): () => Promise<unknown> {
  if (finished.form?.kind === 'activity') {
    const body = buildWizardPayload(finished, lookups);
    return () => catalogWizardApi.create(body);
  }
  const body = buildPlanOnlyPayload(finished, lookups);
  return () => catalogWizardApi.createPlanOnly(body);
}

export function useWizard(lookups: WizardLookups) {
  const [state, dispatch] = useReducer(wizardReducer, INITIAL_WIZARD);
  const leave = useTornarEnrere(routes.admin.activities);
  const handOver = useHandOver();

  const creation = useAlertingMutation({
    // The request ignores finished, which is passed along so that isCreated can compare it with
    // the current state by identity. The reducer returns a new object for each action, so an edit
    // or a move after success makes isCreated false again.
    mutationFn: ({ request }: { finished: WizardState; request: () => Promise<unknown> }) =>
      request(),
    busy: 'untilAnswered',
    successAlert: {
      title: t('admin.novaActivitat.doneTitle'),
      message: t('admin.novaActivitat.doneBody'),
      buttons: [{ text: 'OK', onPress: () => handOver(routes.admin.activities) }],
    },
    errorAlert: { byStatus: PERHAPS_DONE },
  });

  // Building the body can throw, for instance when the plan category is not in the lookups. That
  // happens before mutate is called, so the catch shows a general error and nothing is sent.
  function create() {
    try {
      creation.mutate({ finished: state, request: creationOf(state, lookups) });
    } catch {
      alertError();
    }
  }

  return {
    state,
    selectForm: (form: BillingForm) => dispatch({ type: 'selectForm', form }),
    edit: (changes: Partial<WizardAnswers>) => dispatch({ type: 'edit', changes }),
    goNext: () =>
      state.form?.key === 'club' ? offerClubScreen(handOver) : dispatch({ type: 'move', steps: 1 }),
    // The first step has nothing before it, so going back there leaves the wizard.
    goBack: () => (state.step === 'form' ? leave() : dispatch({ type: 'move', steps: -1 })),
    create,
    isCreating: creation.isPending,
    /** The closing dialog can be dismissed, which leaves the review of what already exists. */
    isCreated: creation.isSuccess && creation.variables?.finished === state,
  };
}
