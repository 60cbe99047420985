import type { LeagueMode, Plan, PlanPrice, PlanSchedule } from '@/api-client';
import { groupSchedulesByWeek } from '@/lib/isoWeek';

import { isWeeklyPlan, mainPrices, needsGroups, resolvePreselectedPlan } from './planRules';

export type WizardState = {
  step: 'service' | 'variant' | 'schedules' | 'processing';
  plan: Plan | null;
  price: PlanPrice | null;
  /** The groups, in the order in which they were picked. */
  pickedIds: number[];
  leagueMode: LeagueMode | null;
  isGoalkeeper: boolean;
  addonIds: number[];
  isDataConfirmed: boolean;
};

export type WizardAction =
  | { type: 'reset' | 'stepBack' | 'confirmData' | 'checkoutOpened' }
  | { type: 'choosePlan'; plan: Plan }
  | { type: 'choosePrice'; price: PlanPrice }
  | { type: 'toggleGroup' | 'toggleAddon'; id: number }
  | { type: 'toggleWeek'; ids: number[] }
  | { type: 'chooseLeagueMode'; mode: LeagueMode }
  | { type: 'chooseRole'; isGoalkeeper: boolean };

/** What the screen that opened the wizard has already chosen. */
export type Preselection = {
  planId: number | null;
  priceId: number | null;
  activityId: number | null;
};

export const START: WizardState = {
  step: 'service',
  plan: null,
  price: null,
  pickedIds: [],
  leagueMode: null,
  isGoalkeeper: false,
  addonIds: [],
  isDataConfirmed: false,
};

/** Removes the ids when all of them are there; otherwise adds the missing ones at the end. */
function toggled(current: number[], ids: number[]): number[] {
  if (ids.every((id) => current.includes(id))) return current.filter((id) => !ids.includes(id));
  return [...new Set([...current, ...ids])];
}

/** How many groups the price lets the family pick; 0 for any number. */
export function groupLimit(price: PlanPrice | null): number {
  return price?.enrollment_mode === 'all' ? 0 : (price?.max_schedules ?? 0);
}

function toggleGroup(state: WizardState, id: number): WizardState {
  const limit = groupLimit(state.price);
  const isAtLimit = limit > 0 && state.pickedIds.length >= limit;
  if (isAtLimit && !state.pickedIds.includes(id)) return state;
  return { ...state, pickedIds: toggled(state.pickedIds, [id]) };
}

function choosePlan(state: WizardState, plan: Plan): WizardState {
  const { isGoalkeeper, isDataConfirmed } = state;
  return { ...START, step: 'variant', plan, isGoalkeeper, isDataConfirmed };
}

function choosePrice(state: WizardState, price: PlanPrice): WizardState {
  return {
    ...state,
    step: needsGroups(price) ? 'schedules' : 'variant',
    price,
    pickedIds: [],
    addonIds: price.id === state.price?.id ? state.addonIds : [],
  };
}

export function wizardReducer(state: WizardState, action: WizardAction): WizardState {
  switch (action.type) {
    case 'reset':
      return { ...START, isGoalkeeper: state.isGoalkeeper };
    case 'choosePlan':
      return choosePlan(state, action.plan);
    case 'choosePrice':
      return choosePrice(state, action.price);
    case 'toggleGroup':
      return toggleGroup(state, action.id);
    case 'toggleWeek':
      return { ...state, pickedIds: toggled(state.pickedIds, action.ids) };
    case 'toggleAddon':
      return { ...state, addonIds: toggled(state.addonIds, [action.id]) };
    case 'chooseLeagueMode':
      return { ...state, leagueMode: action.mode };
    case 'chooseRole':
      return { ...state, isGoalkeeper: action.isGoalkeeper };
    case 'stepBack':
      return { ...state, step: state.step === 'schedules' ? 'variant' : 'service' };
    case 'confirmData':
      return { ...state, isDataConfirmed: true };
    case 'checkoutOpened':
      return { ...START, isGoalkeeper: state.isGoalkeeper, step: 'processing' };
  }
}

function withPreselection(state: WizardState, plans: Plan[] | undefined, wanted: Preselection) {
  if (state.plan || state.step !== 'service') return state;
  const plan = resolvePreselectedPlan(plans, wanted.planId, wanted.activityId);
  if (!plan) return state;
  const price = plan.prices?.find(({ id }) => id === wanted.priceId);
  return price ? choosePrice(choosePlan(state, plan), price) : choosePlan(state, plan);
}

function withOnlyOption(state: WizardState): WizardState {
  if (state.step !== 'variant' || !state.plan || state.price) return state;
  const [only, another] = mainPrices(state.plan).filter((price) => !needsGroups(price));
  return only && !another ? choosePrice(state, only) : state;
}

/** The family is charged the price of the moment, so that is the one to show. */
function withCurrentPrice(state: WizardState, plans: Plan[] | undefined): WizardState {
  const plan = plans?.find(({ id }) => id === state.plan?.id);
  if (!plan) return state;
  if (!state.price) return { ...state, plan };
  const price = plan.prices?.find(({ id }) => id === state.price?.id);
  // One that is no longer sold is off the list, so the family chooses again.
  return price ? { ...state, plan, price } : choosePlan(state, plan);
}

/**
 * The state with the choices that the wizard makes by itself. They are derived and never stored
 * ahead of the family's next action, so a reset cannot race them.
 */
export function withAutomaticChoices(
  state: WizardState,
  plans: Plan[] | undefined,
  preselection: Preselection,
): WizardState {
  return withOnlyOption(withPreselection(withCurrentPrice(state, plans), plans, preselection));
}

/** A pick that a reload has withdrawn takes up a place, and the family can no longer drop it. */
export function withoutWithdrawnPicks(
  state: WizardState,
  groups: readonly PlanSchedule[],
): WizardState {
  const open = groups.filter((group) => !group.already_enrolled && group.nivell_match !== false);
  const picked = state.pickedIds.filter((id) => open.some((group) => group.id === id));
  if (!state.plan || !isWeeklyPlan(state.plan)) return { ...state, pickedIds: picked };

  const wholeWeeks = groupSchedulesByWeek(groups)
    .map((week) => week.scheduleIds)
    .filter((ids) => ids.every((id) => picked.includes(id)))
    .flat();
  return { ...state, pickedIds: picked.filter((id) => wholeWeeks.includes(id)) };
}
