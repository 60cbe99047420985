/*
 * Registers the admin routes for plans, their prices and their allowances. Request bodies pass
 * through readPlan or readPrice, which check them against the tables and build the row to store.
 * Prices and allowances hang from a plan, so routes that name one of them also check that it
 * belongs to the plan in the path. A plan whose activity_id is null is a combo, and the readers
 * together keep combos free of prices with enrollment_mode 'all'.
 */
import type { Api, Call } from '../../core/api';
import { notFound, Refusal } from '../../core/errors';
import { resourceWrites } from '../../core/resource';
import { slugOf } from '../../core/text';
import type { PlanPriceRow, PlanRow } from '../../data/plans';
import { adminPlanView } from '../../views/plans';

/** The payment provider takes no amount above 999.999,99 €. */
const PROVIDER_MAX_CENTS = 99_999_999;

/**
 * Shared by readPlan and readPrice, since the forbidden pairing can be reached from either side:
 * by turning a plan into a combo or by giving a combo an 'all' price.
 */
function comboWithEveryGroup(): Refusal {
  return new Refusal(422, 'Un combo no pot incloure tots els grups.');
}

/**
 * Serves both creation and editing: stored is the row being edited, and is undefined for a new
 * plan.
 */
function readPlan({ db, body }: Call, stored?: PlanRow): Omit<PlanRow, 'id'> {
  const name = body.optionalText('name');
  // A slug in the request wins, then the stored one, and only then one made from the name.
  // Renaming a plan without sending a slug therefore keeps its slug.
  const slug = body.optionalText('slug') ?? stored?.slug ?? slugOf(name ?? '');
  // The pattern takes ASCII letters, digits, underscores and hyphens, so an empty slug, a space or
  // an accented letter is refused.
  if (!name || !/^[\w-]+$/.test(slug)) throw new Refusal(400, 'El nom o el slug no són vàlids.');
  // The edited plan is left out by object identity, so stored has to be the table's own row; a
  // copy would clash with its own slug.
  if (db.plans.has((plan) => plan.slug === slug && plan !== stored)) {
    throw new Refusal(409, 'Aquest slug ja existeix.');
  }

  const activity_id = body.optionalInt('activity_id');
  // A new plan has no prices yet, so this can only hold for a stored one.
  const givesEveryGroup =
    stored && db.planPrices.has({ plan_id: stored.id, enrollment_mode: 'all' });
  if (activity_id === null && givesEveryGroup) throw comboWithEveryGroup();

  // charges_per_week is not read from the request: an edit carries the stored value over and a new
  // plan starts with false.
  return {
    name,
    slug,
    activity_id,
    billing_type: body.oneOf('billing_type', ['stripe', 'free', 'external']),
    category_id: db.planCategories.get(body.int('category_id')).id,
    service_type_id: body.optionalInt('service_type_id'),
    school_id: body.optionalInt('school_id'),
    is_seasonal: body.flag('is_seasonal'),
    requires_membership: body.flag('requires_membership'),
    is_active: body.flag('is_active'),
    charges_per_week: stored?.charges_per_week ?? false,
  };
}

function planRoutes(api: Api) {
  api.get('/admin/plans', ({ db }) => ({
    data: db.plans.all().map((plan) => adminPlanView(db, plan)),
  }));

  api.get('/admin/plans/:id', ({ db, id }) => ({ data: adminPlanView(db, db.plans.get(id())) }));

  api.get('/admin/plan-categories', ({ db }) => ({ data: db.planCategories.all() }));

  api.get('/admin/service-types', ({ db }) => ({ data: db.serviceTypes.all() }));

  resourceWrites(api, '/admin/plans', 'plans', {
    read: readPlan,
    // Prices and allowances are not counted as use, because onRemove clears them along with the
    // plan.
    inUse: (db, plan_id) =>
      db.subscriptions.has({ plan_id }) ||
      db.payments.has({ plan_id }) ||
      db.planDiscounts.has({ plan_id }),
    inUseMessage: 'Hi ha famílies que tenen aquest pla.',
    onRemove(db, plan_id) {
      db.planPrices.removeWhere({ plan_id });
      db.planAllowances.removeWhere({ plan_id });
    },
    view: adminPlanView,
  });
}

/** The row, when it belongs to the plan that the path names. */
function withinPlan<R extends { plan_id: number }>({ id }: Call, row: R): R {
  // Ids are looked up across all plans, so a real price or allowance under the wrong plan in the
  // path is answered as not found.
  if (row.plan_id !== id('planId')) throw notFound();
  return row;
}

function readPrice({ db, id, body }: Call): Omit<PlanPriceRow, 'id'> {
  const plan = db.plans.get(id('planId'));
  const code = body.optionalText('code');
  if (!code) throw new Refusal(400, 'La tarifa necessita un codi.');
  const enrollment_mode = body.oneOf('enrollment_mode', ['pick', 'all', 'none']);
  // This is the other half of the combo rule in readPlan; dropping either check would let the
  // forbidden pairing in.
  if (enrollment_mode === 'all' && plan.activity_id === null) throw comboWithEveryGroup();
  const amount_cents = body.int('amount_cents');
  // The limit itself passes: 99,999,999 cents is accepted and 100,000,000 is refused.
  if (amount_cents > PROVIDER_MAX_CENTS) throw new Refusal(502, "Stripe ha rebutjat l'import.");

  return {
    plan_id: plan.id,
    code,
    amount_cents,
    enrollment_mode,
    billing_interval: body.optionalText('billing_interval') ? 'month' : null,
    max_schedules: body.optionalInt('max_schedules'),
    audience: body.oneOf('audience', ['all', 'member', 'non_member']),
    is_active: body.flag('is_active'),
  };
}

function priceRoutes(api: Api) {
  const priceOf = (call: Call) => withinPlan(call, call.db.planPrices.get(call.id()));

  api.post('/admin/plans/:planId/prices', (call) => ({
    data: call.db.planPrices.insert(readPrice(call)),
  }));

  // The price is checked against the path before the body is read. Its plan_id is then rebuilt
  // from the same path, so an edit cannot move it to another plan.
  api.patch('/admin/plans/:planId/prices/:id', (call) => ({
    data: call.db.planPrices.update(priceOf(call).id, readPrice(call)),
  }));

  api.delete('/admin/plans/:planId/prices/:id', (call) => {
    const { id } = priceOf(call);
    // A subscription points to its price by id, so removing a price in use would leave that
    // reference dangling.
    if (call.db.subscriptions.has({ plan_price_id: id })) {
      throw new Refusal(409, 'Hi ha subscripcions amb aquesta tarifa.');
    }
    call.db.planPrices.remove(id);
  });
}

function allowanceRoutes(api: Api) {
  const allowanceOf = (call: Call) => withinPlan(call, call.db.planAllowances.get(call.id()));

  api.post('/admin/plans/:planId/allowances', ({ db, id, body }) => {
    const plan = db.plans.get(id('planId'));
    // Allowances are only for combos; a plan tied to one activity is refused before the activity
    // type is looked up.
    if (plan.activity_id !== null) throw new Refusal(422, 'Aquest pla no és un combo.');
    const type = db.activityTypes.get(body.int('activity_type_id'));
    const pair = { plan_id: plan.id, activity_type_id: type.id };
    // A plan holds at most one allowance per activity type. The edit route below changes
    // max_schedules alone, so it cannot break this.
    if (db.planAllowances.has(pair)) throw new Refusal(409, 'Aquest tipus ja té franquícia.');
    return {
      data: db.planAllowances.insert({ ...pair, max_schedules: body.int('max_schedules') }),
    };
  });

  api.patch('/admin/plans/:planId/allowances/:id', (call) => {
    allowanceOf(call).max_schedules = call.body.int('max_schedules');
  });

  api.delete('/admin/plans/:planId/allowances/:id', (call) => {
    call.db.planAllowances.remove(allowanceOf(call).id);
  });
}

export function adminPlanRoutes(api: Api) {
  planRoutes(api);
  priceRoutes(api);
  allowanceRoutes(api);
}
