/*
 * Runs one child's enrolment, from the choice of a plan to the submission of an order. The stored
 * choices are completed with the automatic ones and stripped of withdrawn groups, both at render
 * and before an action is applied, so the screen and the reducer work from the same rules. The
 * order is derived from that completed state, and paying passes through a confirmation until the
 * data is confirmed. A choice that changes the state, or leaving the screen, withdraws a payment
 * page that has yet to open.
 */
import { replaceEqualDeep, useQuery } from '@tanstack/react-query';
import { router, useFocusEffect } from 'expo-router';
import { useCallback, useState } from 'react';

import { groupSchedulesByWeek, selectedWeekCount } from '@/lib/isoWeek';
import { familyClubStatus, useClubMembership } from '@/queries/club';
import { publicLeagueClubsQuery } from '@/queries/league';
import { leagueCapacityQuery } from '@/queries/leagueEnrollment';
import { planSchedulesQuery, plansQuery } from '@/queries/plans';
import { useBackToCaller, useStartOfVisit } from '@/shell/back';
import { useIdParam } from '@/shell/routeParams';
import { routes } from '@/shell/routes';
import { usePlayerStore } from '@/store/player.store';

import type { Order } from './order';
import { isFreePlan, isLeaguePlan } from './planRules';
import { useSubmitOrder, withdrawOrder } from './useSubmitOrder';
import { useTrialNote } from './useTrialNote';
import {
  START,
  withAutomaticChoices,
  withoutWithdrawnPicks,
  type WizardAction,
  wizardReducer,
  type WizardState,
} from './wizardState';

export type Wizard = ReturnType<typeof useEnrollWizard>;

function useGroups(playerId: number, { step, plan }: WizardState) {
  // The 0 only fills the key while there is no plan; the query is disabled then.
  const query = useQuery({
    ...planSchedulesQuery(plan?.id ?? 0, playerId),
    enabled: step === 'schedules' && plan !== null,
  });
  const rows = query.data?.data ?? [];
  return {
    rows,
    weeks: groupSchedulesByWeek(rows),
    whatsapp: query.data?.meta?.academy_whatsapp,
    isLoading: query.isLoading,
  };
}

/** The family's choices. Every visit starts again, from the preselection when the route has one. */
function useChoices(playerId: number) {
  const plans = useQuery(plansQuery(playerId));
  const preselection = {
    planId: useIdParam('plan_id'),
    priceId: useIdParam('price_id'),
    activityId: useIdParam('activity_id'),
  };
  // Holds the choices as they were made, not the completed state, so that new plans or groups are
  // taken into account at the next render.
  const [stored, setStored] = useState(START);
  // The groups depend on a plan that may itself be an automatic choice, so those choices are
  // applied before the groups are known. Withdrawn picks can only be dropped afterwards, in the
  // function below.
  const groups = useGroups(playerId, withAutomaticChoices(stored, plans.data, preselection));
  const complete = (state: WizardState) =>
    withoutWithdrawnPicks(withAutomaticChoices(state, plans.data, preselection), groups.rows);

  const reset = useCallback(
    () => setStored((state) => wizardReducer(state, { type: 'reset' })),
    [setStored],
  );
  useStartOfVisit(reset);

  return {
    plans,
    groups,
    hasPreselection: preselection.planId !== null || preselection.activityId !== null,
    state: complete(stored),
    // Completing inside the updater lets two actions in a row build on each other instead of on
    // the state last rendered.
    dispatch: (action: WizardAction) =>
      setStored((state) => wizardReducer(complete(state), action)),
    reset,
  };
}

export function useEnrollWizard(playerId: number) {
  const { plans, groups, hasPreselection, state, dispatch, reset } = useChoices(playerId);
  const { step, plan, price, pickedIds } = state;
  const child = usePlayerStore((state) => state.players.find(({ id }) => id === playerId));
  const trialNote = useTrialNote(playerId, state, groups.rows);
  const clubStatus = familyClubStatus(useClubMembership().data);
  const capacity = useQuery(leagueCapacityQuery(playerId)).data;
  const leagueClubs = useQuery({
    ...publicLeagueClubsQuery(),
    enabled: plan !== null && isLeaguePlan(plan),
  }).data;

  // The order as it stood when the confirmation opened, kept to be compared with the current one
  // on confirming.
  const [orderToConfirm, setOrderToConfirm] = useState<Order | null>(null);
  const [isLeaguePageOpen, setLeaguePageOpen] = useState(false);
  // Nothing happens on gaining focus. The returned cleanup runs when the screen loses it, unmounts
  // or changes child.
  useFocusEffect(
    useCallback(
      () => () => {
        // Left open, they would come up over the next visit, and send an order that nobody has asked for.
        setOrderToConfirm(null);
        setLeaguePageOpen(false);
        // The payment page would open over another screen, perhaps over another child's order.
        withdrawOrder(playerId);
      },
      [playerId],
    ),
  );
  const leave = useBackToCaller();

  const weeks = selectedWeekCount(groups.weeks, pickedIds);
  const order: Order | null = plan && price && { ...state, playerId, plan, price, weeks };

  const submission = useSubmitOrder({
    // Goes straight to the reducer: through the guarded dispatch below it would count as a new
    // choice of the family.
    onCheckoutOpened: () => dispatch({ type: 'checkoutOpened' }),
    onEnrolled() {
      reset();
      router.replace(routes.account.payments);
    },
  });

  // It outlasts an interruption, unlike the submission's own variables.
  const [sent, setSent] = useState<Order | null>(null);
  function submit(chosen: Order) {
    // A press during a submission must not replace the order that is under way, because the check
    // for a running free enrolment reads its plan.
    if (!submission.isPending) setSent(chosen);
    submission.mutate(chosen);
  }

  function pay() {
    if (!order) return;
    if (state.isDataConfirmed) submit(order);
    else setOrderToConfirm(order);
  }

  function confirmData() {
    dispatch({ type: 'confirmData' });
    // A group may have been withdrawn meanwhile, and the family has yet to see what is left.
    if (order && String(order.pickedIds) === String(orderToConfirm?.pickedIds)) {
      submit(order);
    }
  }

  const isEnrolling = submission.isPending && sent !== null && isFreePlan(sent.plan);

  // The structural comparison returns the old state itself when the new one is deeply equal, so a
  // different reference means a real change. Stepping back stays possible during a free enrolment.
  function choose(action: WizardAction) {
    // Unlike a checkout it cannot be withdrawn: the child is enrolled in what was sent.
    if (isEnrolling && action.type !== 'stepBack') return;
    // A press beyond the limit of groups changes nothing, so the order stands.
    if (replaceEqualDeep(state, wizardReducer(state, action)) !== state) withdrawOrder(playerId);
    dispatch(action);
  }

  function goBack() {
    // With a preselection the options are the first step of the visit, so going back from them
    // leaves the wizard.
    if (step === 'schedules' || (step === 'variant' && !hasPreselection)) {
      choose({ type: 'stepBack' });
    } else leave();
  }

  return {
    child,
    state,
    dispatch: choose,
    order,
    groups,
    trialNote,
    clubStatus,
    capacity,
    leagueClubs,
    plans: plans.data,
    arePlansLoading: plans.isLoading,
    isAwaitingPreselection: hasPreselection && !plans.data,
    isSubmitting: submission.isBusy(playerId),
    isEnrolling,
    pay,
    isConfirmationOpen: orderToConfirm !== null,
    closeConfirmation: () => setOrderToConfirm(null),
    confirmData,
    isLeaguePageOpen,
    setLeaguePageOpen,
    goBack,
  };
}
