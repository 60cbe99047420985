/*
 * Turns the wizard's state into the request bodies for an activity with its groups or for a plan
 * alone. Both builders share planOf and faresToPrices, and the activity adds one schedule per
 * group. Text is trimmed and parsed here, and missing essentials throw instead of producing a
 * partial body, so a caller has to build the body before it sends anything.
 */
import type {
  AdminServiceType,
  CatalogWizardBody,
  CatalogWizardPlanBody,
  PlanCategory,
  WizardPriceBody,
  WizardScheduleBody,
} from '@/api-client';

import { limitOf } from '../group-form/groupLimits';
import type { BillingForm } from './billingForms';
import { INTERNAL_FARE_CODE, type WizardFare, type WizardGroup } from './drafts';
import { centsOf, completeAllowances } from './stepRules';
import { parseUiDate, parseUiTime } from './typedDates';
import type { WizardState } from './wizardState';

/** The lists in which a form's codes are looked up. */
type PlanLookups = {
  planCategories: readonly Pick<PlanCategory, 'id' | 'code'>[];
  serviceTypes: readonly Pick<AdminServiceType, 'id' | 'code'>[];
};

/**
 * The user's pick wins where the form offers one, and otherwise the form's own code is looked up.
 * Null means that the form has no service type or that its code is not in the list; planOf then
 * leaves the field undefined.
 */
function resolveServiceTypeId(
  form: BillingForm,
  picked: number | null,
  serviceTypes: PlanLookups['serviceTypes'],
): number | null {
  if (form.serviceTypePick) return picked;
  if (!form.serviceTypeCode) return null;
  return serviceTypes.find(({ code }) => code === form.serviceTypeCode)?.id ?? null;
}

function faresToPrices(fares: readonly WizardFare[], form: BillingForm): WizardPriceBody[] {
  const terms = { enrollment_mode: form.enrollment, billing_interval: form.interval };
  // A free form gets one fixed price, whatever the fare drafts hold.
  if (form.priceStyle === 'free')
    return [{ ...terms, code: INTERNAL_FARE_CODE, amount_cents: 0, max_schedules: 1 }];
  // Where the form hides the group limit, null is sent even if the draft still holds a number.
  return fares.map((fare) => ({
    ...terms,
    code: fare.code.trim(),
    amount_cents: centsOf(fare),
    max_schedules: form.showMaxSchedules ? limitOf(fare.maxSchedules) : null,
  }));
}

function planOf(
  form: BillingForm,
  state: WizardState,
  { planCategories, serviceTypes }: PlanLookups,
) {
  const category = planCategories.find(({ code }) => code === form.categoryCode);
  // A plan cannot do without its category, so an unknown code stops the build.
  if (!category) throw new Error(`category_code_not_found:${form.categoryCode}`);
  return {
    category_id: category.id,
    service_type_id: resolveServiceTypeId(form, state.serviceTypeId, serviceTypes) ?? undefined,
    billing_type: form.billing,
    is_seasonal: form.interval === 'month',
  };
}

/**
 * Sends one way of choosing days, never both. The start date is parsed in either mode but matters
 * only for weekly groups, so an unreadable one does no harm in dates mode.
 */
function daysOf({ dateMode, dates, dayOfWeek, startDate }: WizardGroup) {
  const start_date = parseUiDate(startDate);
  if (dateMode === 'dates' && dates.length > 0) return { dates };
  if (dateMode === 'weekly' && start_date) return { day_of_week: dayOfWeek, start_date };
  throw new Error('invalid_schedule_datetime');
}

function scheduleOf(group: WizardGroup): WizardScheduleBody {
  const start_time = parseUiTime(group.startTime);
  const end_time = parseUiTime(group.endTime);
  // The parsers give null for text they cannot read, so an empty or impossible time ends here. The
  // location is compared with null because an id of 0 would also be falsy.
  if (!start_time || !end_time || group.locationId === null) throw new Error('invalid_schedule');
  return {
    name: group.name.trim() || undefined,
    start_time,
    end_time,
    birth_year_from: limitOf(group.birthFrom),
    birth_year_to: limitOf(group.birthTo),
    max_players: limitOf(group.maxPlayers),
    location_id: group.locationId,
    ...daysOf(group),
  };
}

/**
 * Narrows the form to one that is chosen, for both builders.
 */
function formOf({ form }: WizardState): BillingForm {
  if (!form) throw new Error('form');
  return form;
}

/**
 * The activity type is required here, while area and school may be left undefined. The school key
 * is added only for forms that need one.
 */
export function buildWizardPayload(state: WizardState, lookups: PlanLookups): CatalogWizardBody {
  const form = formOf(state);
  if (state.activityTypeId === null) throw new Error('type');
  return {
    activity: {
      name: state.name.trim(),
      activity_type_id: state.activityTypeId,
      area_id: state.areaId ?? undefined,
      ...(form.needsSchool && { school_id: state.schoolId ?? undefined }),
    },
    plan: planOf(form, state, lookups),
    schedules: state.groups.map(scheduleOf),
    prices: faresToPrices(state.fares, form),
  };
}

/**
 * Needs no activity type. Allowances are added for combos only, and completeAllowances picks which
 * drafts are sent.
 */
export function buildPlanOnlyPayload(
  state: WizardState,
  lookups: PlanLookups,
): CatalogWizardPlanBody {
  const form = formOf(state);
  return {
    plan: { name: state.name.trim(), ...planOf(form, state, lookups) },
    prices: faresToPrices(state.fares, form),
    ...(form.kind === 'combo' && { allowances: completeAllowances(state.allowances) }),
  };
}
