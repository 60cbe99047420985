/*
 * Creates catalog entries from a wizard's single form, in two shapes. The first route builds an
 * activity, its groups and a plan tied to it; the second builds a plan tied to no activity, with
 * allowances per activity type. Both build the plan and its prices through `createPlan`, and
 * refuse with 409 a name whose slug a plan already has. The activity goes in before its groups and
 * plan because they carry its id.
 */
import type { Api } from '../../core/api';
import { Refusal } from '../../core/errors';
import type { Fields } from '../../core/fields';
import { slugOf } from '../../core/text';
import { BLANK_ACTIVITY } from '../../data/activities';
import type { PlanRow } from '../../data/plans';
import type { Db } from '../../db';
import { SEASON } from '../../ids';
import {
  chosenDatesCalendar,
  createGroup,
  readGroupFields,
  weeklyCalendar,
} from '../../rules/groupCalendar';

function createPlan(
  db: Db,
  body: Fields,
  owner: Pick<PlanRow, 'name' | 'activity_id' | 'school_id'>,
): PlanRow {
  const terms = body.record('plan');
  // All prices are read before the plan is inserted, since `charges_per_week` depends on them.
  // Whatever non-empty interval the form sends is stored as `month`.
  const prices = body.records('prices').map((price) => ({
    code: price.text('code'),
    amount_cents: price.int('amount_cents'),
    billing_interval: price.optionalText('billing_interval') ? ('month' as const) : null,
    enrollment_mode: price.oneOf('enrollment_mode', ['pick', 'all', 'none']),
    max_schedules: price.optionalInt('max_schedules'),
  }));
  // One price in mode `all` is enough to set `charges_per_week`: `pick` with `all` gives true,
  // `pick` with `none` gives false.
  const plan = db.plans.insert({
    ...owner,
    slug: slugOf(owner.name),
    category_id: db.planCategories.get(terms.int('category_id')).id,
    service_type_id: terms.optionalInt('service_type_id'),
    billing_type: terms.oneOf('billing_type', ['stripe', 'free']),
    is_seasonal: terms.flag('is_seasonal'),
    charges_per_week: prices.some((price) => price.enrollment_mode === 'all'),
    requires_membership: false,
    is_active: true,
  });
  for (const price of prices)
    db.planPrices.insert({ ...price, plan_id: plan.id, audience: 'all', is_active: true });
  return plan;
}

function newName(db: Db, fields: Fields): string {
  const name = fields.text('name');
  // Compares slugs, not names, because the slug is what `createPlan` derives and stores; two
  // spellings that reduce to the same slug clash.
  if (db.plans.has({ slug: slugOf(name) }))
    throw new Refusal(409, 'Ja hi ha un pla amb aquest nom.');
  return name;
}

/** A weekly group of the wizard runs until the season ends. */
function readGroup(db: Db, group: Fields) {
  // With no season flagged active, the fixed current one is used. Both kinds of group take its id,
  // but only a weekly one takes its end date.
  const season = db.seasons.first({ is_active: true }) ?? db.seasons.get(SEASON.current);
  const calendar = group.has('dates')
    ? chosenDatesCalendar(group.dates('dates'))
    : weeklyCalendar(group.int('day_of_week'), group.date('start_date'), season.end_date);
  return {
    ...readGroupFields(db, group),
    ...calendar,
    season_id: season.id,
    accepts_recoveries: null,
  };
}

export function adminCatalogWizardRoutes(api: Api) {
  api.post('/admin/catalog/wizard', ({ db, body }) => {
    const fields = body.record('activity');
    const groups = body.records('schedules').map((group) => readGroup(db, group));
    const { id, name, school_id } = db.activities.insert({
      ...BLANK_ACTIVITY,
      name: newName(db, fields),
      activity_type_id: db.activityTypes.get(fields.int('activity_type_id')).id,
      area_id: fields.optionalInt('area_id'),
      school_id: fields.optionalInt('school_id'),
    });
    for (const group of groups) createGroup(db, { ...group, activity_id: id });
    // The plan reuses the activity's name, which is why `newName` checks that name against the
    // plans.
    const plan = createPlan(db, body, { name, activity_id: id, school_id });
    return { data: { activity_id: id, plan_id: plan.id } };
  });

  api.post('/admin/catalog/wizard/plan', ({ db, body }) => {
    const name = newName(db, body.record('plan'));
    const { id: plan_id } = createPlan(db, body, { name, activity_id: null, school_id: null });
    for (const allowance of body.records('allowances')) {
      db.planAllowances.insert({
        plan_id,
        activity_type_id: allowance.int('activity_type_id'),
        max_schedules: allowance.int('max_schedules'),
      });
    }
    return { data: { plan_id } };
  });
}
