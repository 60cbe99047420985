/*
 * Holds the conversions and rules behind the plan catalogue, free of React: a plan becomes form
 * values, form values become a request body, and a list of plans is narrowed by the filters. The
 * form works in text ids, as selects do, so ids are turned to text on the way in and back to
 * numbers or null on the way out.
 */
import type { AdminPlan, BillingType, PlanBody } from '@/api-client';
import { t, tCode } from '@/i18n';
import { idOrNull, idText } from '@/lib/options';
import { joinWithDots } from '@/lib/text';

import { searchByName } from '../lookups/nameSearch';

export type PlanForm = {
  name: string;
  slug: string;
  billing_type: BillingType;
  category_id: string;
  service_type_id: string;
  activity_id: string;
  school_id: string;
  is_seasonal: boolean;
  requires_membership: boolean;
  is_active: boolean;
};

/**
 * Takes a partial plan so that the same defaults serve both a real record and `EMPTY_PLAN_FORM`:
 * an empty object gives a Stripe plan that is active, not seasonal and needs no membership.
 */
export function planItemToForm(plan: Partial<AdminPlan>): PlanForm {
  return {
    name: plan.name ?? '',
    slug: plan.slug ?? '',
    billing_type: plan.billing_type ?? 'stripe',
    category_id: idText(plan.category),
    service_type_id: idText(plan.service_type),
    activity_id: idText(plan.activity),
    school_id: idText(plan.school),
    is_seasonal: plan.is_seasonal ?? false,
    requires_membership: plan.requires_membership ?? false,
    is_active: plan.is_active ?? true,
  };
}

export const EMPTY_PLAN_FORM = planItemToForm({});

/**
 * Needs a chosen category, since '' would become 0. An empty slug turns into `undefined`, which
 * JSON leaves out of the body.
 */
export function planFormToPayload(form: PlanForm): PlanBody {
  return {
    name: form.name,
    billing_type: form.billing_type,
    category_id: Number(form.category_id),
    service_type_id: idOrNull(form.service_type_id),
    activity_id: idOrNull(form.activity_id),
    school_id: idOrNull(form.school_id),
    is_seasonal: form.is_seasonal,
    requires_membership: form.requires_membership,
    is_active: form.is_active,
    slug: form.slug || undefined,
  };
}

export function billingTypeLabel(type: BillingType): string {
  return tCode('adminCatalog.billingType', type);
}

export function planMeta(plan: AdminPlan): string {
  if (!plan.is_active) return t('adminCatalog.inactive');
  return joinWithDots(billingTypeLabel(plan.billing_type), plan.category?.label);
}

export type PlanFilters = { search: string; scope: 'all' | 'club' | 'noclub'; activeOnly: boolean };

const CLUB_CATEGORIES = ['subscription_club', 'subscription_club_plus'];

/**
 * A plan without a category has the code '' here and so counts as `noclub`.
 */
export function filterPlans(plans: AdminPlan[], { search, scope, activeOnly }: PlanFilters) {
  return searchByName(plans, search).filter((plan) => {
    const planScope = CLUB_CATEGORIES.includes(plan.category?.code ?? '') ? 'club' : 'noclub';
    return (scope === 'all' || scope === planScope) && (!activeOnly || plan.is_active);
  });
}
