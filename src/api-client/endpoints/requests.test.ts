/*
 * Checks the client from its public entry point against a fake back end. The first group calls
 * methods that shape their own path, query or body, and compares the one request that was logged
 * with the expected line. The second group feeds answers back and looks at what the readers
 * deliver and what they report. Both share `backEnd` and `reportDrift`, which are renewed before
 * each test, so no test sees another's requests or reports.
 */
import { startBackEnd, type BackEnd } from '@test/backEnd';

import {
  adminLeagueAwardsApi,
  adminLeagueModeChangeApi,
  adminPlanAllowancesApi,
  adminSchedulesApi,
  adminSubscriptionsApi,
  clubAdminApi,
  clubApi,
  configureClient,
  configureSchemaDriftReporter,
  enrollmentApi,
  leagueCapacityApi,
  paymentsApi,
  plansApi,
  recoveryApi,
  sessionsApi,
  subscriptionsApi,
} from '..';

const BASE_URL = 'https://api.example.com/api/v1';
/**
 * One mock for the whole run; it is reset before each test so that its calls do not add up.
 */
const reportDrift = jest.fn();
let backEnd: BackEnd;

/**
 * Gives the same body to any URL, since the pattern `/./` matches every non-empty one. A test of
 * the request can then ignore the answer.
 */
function answerAll(body: unknown) {
  // PUT is not in the list, so a row for a method that uses PUT needs it added here first.
  for (const method of ['GET', 'POST', 'PATCH', 'DELETE'] as const) {
    backEnd.answer(method, /./, body);
  }
}

// The back end must be started before a test registers answers on it, and the client needs its
// base URL and token before it can send.
beforeEach(() => {
  backEnd = startBackEnd();
  configureClient(BASE_URL, () => 'token', jest.fn(), jest.fn());
  // `mockReset` returns the mock itself, so a single expression clears it and registers it again.
  configureSchemaDriftReporter(reportDrift.mockReset());
});

afterEach(() => jest.restoreAllMocks());

describe('methods that build their own request', () => {
  // Each row holds the expected request line, the expected body and the call to make. An undefined
  // body means none was sent, which differs from `{}`: resuming a subscription sends nothing,
  // while accepting a waitlist offer posts an empty object. The line doubles as the test's name
  // through `%s`.
  test.each<[line: string, body: unknown, send: () => Promise<unknown>]>([
    ['GET /sessions/4', undefined, () => sessionsApi.show(4, 0)],
    ['GET /sessions/4?player_id=7', undefined, () => sessionsApi.show(4, 7)],
    ['DELETE /schedules/3/enrollments/7', undefined, () => enrollmentApi.unenroll(3, 7)],
    [
      'PATCH /admin/recovery-requests/2/review',
      { decision: 'approve' },
      () => recoveryApi.review(2, 'approve'),
    ],
    ['GET /subscriptions', undefined, () => subscriptionsApi.list()],
    [
      'GET /plans/5/trial-preview?player_id=7&schedule_ids=12,15',
      undefined,
      () => plansApi.trialPreview(5, 7, [12, 15]),
    ],
    [
      'DELETE /subscriptions/9',
      { end_reason: 'switched' },
      () => subscriptionsApi.cancel(9, 'switched'),
    ],
    ['POST /subscriptions/9/resume', undefined, () => subscriptionsApi.resume(9)],
    [
      'PATCH /admin/subscriptions/9/discount',
      { percent: null },
      () => adminSubscriptionsApi.setDiscount(9, null),
    ],
    [
      'GET /admin/schedules/3/coaches?history=false',
      undefined,
      () => adminSchedulesApi.listCoaches(3),
    ],
    [
      'GET /admin/activities/1/schedules/3/end-date-preview?end_date=2027-06-20',
      undefined,
      () => adminSchedulesApi.endDatePreview(1, 3, '2027-06-20'),
    ],
    [
      'PATCH /admin/plans/5/allowances/8',
      { max_schedules: 2 },
      () => adminPlanAllowancesApi.update(5, 8, { max_schedules: 2 }),
    ],
    ['GET /admin/league/mode-change', undefined, () => adminLeagueModeChangeApi.list()],
    [
      'GET /admin/league/mode-change?pending_only=1',
      undefined,
      () => adminLeagueModeChangeApi.list(true),
    ],
    ['GET /league/capacity?player_id=7', undefined, () => leagueCapacityApi.mine(7)],
    [
      'GET /league/capacity?player_id=7&with_mixed_group=1',
      undefined,
      () => leagueCapacityApi.mine(7, true),
    ],
    ['POST /admin/league/awards/2', {}, () => adminLeagueAwardsApi.award(2)],
    [
      'DELETE /club/sessions/4/seat-release',
      { player_id: 7 },
      () => clubApi.seatUnrelease(4, { player_id: 7 }),
    ],
    ['POST /club/waitlist/6/accept', {}, () => clubApi.acceptOffer(6)],
    ['POST /admin/club/sessions/4/cancel', {}, () => clubAdminApi.cancelSession(4)],
  ])('%s', async (line, body, send) => {
    // Answers must be in place before the call. An empty object is enough, because these tests
    // look at what was sent.
    answerAll({});

    await send();

    // The base URL is cut off and the rest decoded, so rows can be written in readable form:
    // `schedule_ids=12%2C15` would compare as `schedule_ids=12,15`.
    const sent = backEnd.log.map((request) => [
      `${request.method} ${decodeURIComponent(request.url.replace(BASE_URL, ''))}`,
      request.body,
    ]);
    // Compares the whole log, so a second request would fail the test as well as a wrong one.
    expect(sent).toEqual([[line, body]]);
  });
});

describe('checked answers', () => {
  // A complete payment whose optional values are null. The drift test below copies it and spoils
  // one field.
  const payment = {
    id: 1,
    player_id: 7,
    plan_name: null,
    kind: 'club_seat',
    amount_cents: 2400,
    currency: 'eur',
    status: 'succeeded',
    applied_matricula_type: null,
    league_mode: null,
    refunded_amount_cents: 0,
    season_id: null,
    paid_at: null,
    created_at: '2027-01-10T09:00:00Z',
  };

  // Needs `toStrictEqual`: `toEqual` would overlook a key added with the value undefined, which is
  // what this test is there to catch.
  test('records without their optional fields pass, and nothing is filled in', async () => {
    answerAll({ data: [payment] });
    expect((await paymentsApi.list()).data).toStrictEqual([payment]);

    // Replaces the earlier answer. The reservations come out of their `data` envelope too, with
    // both empty lists intact.
    answerAll({ data: { bookings: [], waitlist: [] } });
    expect((await clubApi.reservations()).data).toStrictEqual({ bookings: [], waitlist: [] });

    expect(reportDrift).not.toHaveBeenCalled();
  });

  test('a record that drifts is reported under its method and still delivered', async () => {
    // The amount turns from the number 2400 into the text "24.00", so exactly one field breaks the
    // schema.
    const drifted = { ...payment, amount_cents: '24.00' };
    // Sent as a bare array, unlike the enveloped list above; `paymentsApi.list` reads both.
    answerAll([drifted]);

    expect((await paymentsApi.list()).data).toEqual([drifted]);
    // The path `[0, 'amount_cents']` points to the first record and its field. Comparing all the
    // calls also proves that there was one report and no more.
    expect(reportDrift.mock.calls).toEqual([
      ['paymentsApi.list', [expect.objectContaining({ path: [0, 'amount_cents'] })]],
    ]);
  });

  test('club members that come as a bare list become the page that was asked for', async () => {
    const member = {
      player_id: 7,
      player_name: 'Pau',
      status: 'active',
      since: '2026-09-01',
      has_plus: false,
    };
    answerAll([member]);

    // The bare list has no paging data, so the limit of 50 and offset of 100 come from the
    // request, and the total of 1 is the number of rows received.
    expect((await clubAdminApi.members({ limit: 50, offset: 100 })).data).toEqual({
      data: [member],
      meta: { total: 1, limit: 50, offset: 100 },
    });
  });
});
