/*
 * Exercises the demo server from outside, sending real `Request` objects and checking statuses,
 * headers and JSON. `start` builds a server with its own database and a fixed clock, then hands
 * out callers that act as a visitor, a token holder or a demo account. A few tests also use
 * `server.db`, to arrange a date, read the clock or compare what is stored. Expected names and
 * counts come from the demo data, so changing that data can break them.
 */
import { inflateSync } from 'node:zlib';

import type { AuthToken, ClubActivity, Player, Session } from '@/api-client';

import { DEFAULT_SIGN_IN_CODE, DEMO_ACCOUNTS, type DemoAccount } from './accounts';
import { collectRoutes } from './core/api';
import {
  ACTIVITY,
  CONSENT,
  FOLDER,
  JUSTIFICATION,
  MARKET_WINDOW,
  OBSERVATION,
  PLAYER,
  RECOVERY_REQUEST,
  SESSION,
  TEAM,
} from './ids';
import * as routes from './routes';
import { createDemoServer, type DemoServerOptions } from './server';

/**
 * The demo data is read relative to this moment, so expected dates are counted from it: three days
 * on is 2026-11-21.
 */
const WEDNESDAY = new Date('2026-11-18T09:00:00Z');
const code = DEFAULT_SIGN_IN_CODE;

/**
 * Options are spread after `now`, so a test can bring its own clock.
 */
function start(options: DemoServerOptions = {}) {
  const server = createDemoServer({ now: () => WEDNESDAY, ...options });

  // Called first with a token, then with a line such as 'GET /me' and an optional body. The line
  // is split at spaces, so the path must not contain one; a search writes `+` instead.
  const withToken = (token?: string) => (line: string, body?: object) => {
    const [method, path] = line.split(' ');
    const headers: Record<string, string> = token ? { Authorization: `Bearer ${token}` } : {};
    const url = `https://api.example.com/api/v1${path}`;
    // Without a body, `JSON.stringify` returns undefined and the request carries none. That
    // matters for GET, as `Request` throws if a GET has a body.
    return server.fetch(new Request(url, { method, headers, body: JSON.stringify(body) }));
  };
  // Takes a token straight from the server, so tests of other features do not depend on the code
  // sign-in.
  const as = (account: DemoAccount) => withToken(server.signIn(account).access_token);

  return { server, visitor: withToken(), withToken, as };
}

const statusOf = async (answer: Promise<Response>) => (await answer).status;
/**
 * The type is a cast and checks nothing at run time; the assertions have to do that.
 */
const jsonOf = async <Body>(answer: Promise<Response>) => (await (await answer).json()) as Body;
/**
 * For answers wrapped in `data`. Routes that answer with the bare value are read with `jsonOf`.
 */
const dataOf = async <Data>(answer: Promise<Response>) =>
  (await jsonOf<{ data: Data }>(answer)).data;

beforeEach(() => jest.useFakeTimers());
// Runs after a failed test too, so a silenced `console.warn` or a fake timer does not leak into
// the next one.
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

test('no route is registered twice', () => {
  // Parameter names are dropped before comparing: '/players/:id' and '/players/:playerId' both
  // become '/players/:' and count as the same route.
  const lines = collectRoutes(Object.values(routes)).map(
    ({ method, path }) => `${method} ${path.replace(/:\w+/g, ':')}`,
  );
  // Comparing the repeated lines with an empty list makes a failure print the routes at fault.
  expect(lines.filter((line, index) => lines.indexOf(line) !== index)).toEqual([]);
});

// The last column is the unknown-route header, null when absent. It separates a path without a
// route from other answers.
test.each([
  ['/health', 200, null],
  ['/me', 401, null],
  ['/nowhere', 404, '1'],
])('GET %s answers %i with the forced clock', async (path, status, unknownRoute) => {
  const response = await start({ dayOffset: 3 }).visitor(`GET ${path}`);
  const { headers } = response;

  expect(response.status).toBe(status);
  expect(headers.get('X-Demo-Unknown-Route')).toBe(unknownRoute);
  expect(headers.get('X-Tavmir-Now')).toBe('2026-11-21T09:00:00.000Z');
  expect(headers.get('X-Tavmir-Clock-Offset-Days')).toBe('3');
  expect(headers.get('Access-Control-Expose-Headers')).toContain('X-Tavmir-Now');
});

test('a code signs in, the token expires, and a refresh token serves once', async () => {
  // The server reads `now` through a function, so assigning this variable later moves its clock
  // without building a new server.
  let now = WEDNESDAY;
  const { visitor, withToken } = start({ now: () => now, code: '654321' });
  const { email } = DEMO_ACCOUNTS.coach;
  // The default code must fail here, because this server was started with another one.
  expect(await statusOf(visitor('POST /auth/verify-code', { email, code }))).toBe(400);

  const first = await jsonOf<AuthToken>(
    visitor('POST /auth/verify-code', { email, code: '654321' }),
  );
  expect(first.user).toMatchObject({ tavmir_roles: ['coach'], staff_id: 1 });
  // `expires_in` is in seconds and `Date` counts milliseconds. The clock lands exactly on the
  // expiry, so the token must already be refused at that instant.
  now = new Date(now.getTime() + first.expires_in * 1000);
  expect(await statusOf(withToken(first.access_token)('GET /me'))).toBe(401);

  const refresh = ({ refresh_token }: AuthToken) =>
    visitor('POST /auth/refresh', { refresh_token });
  const second = await jsonOf<AuthToken>(refresh(first));
  // The first refresh token was spent on the line above, so using it again must fail.
  expect(await statusOf(refresh(first))).toBe(401);
  expect(await statusOf(withToken(second.access_token)('POST /auth/logout'))).toBe(204);
  // This token had not been used yet; it is refused because the logout ended it.
  expect(await statusOf(refresh(second))).toBe(401);
});

test('a family registers, adds a child and owes its consent until it answers', async () => {
  const { visitor, withToken } = start();
  const askCode = (email: string) =>
    statusOf(visitor('POST /auth/request-register-code', { email }));
  expect(await askCode(DEMO_ACCOUNTS.family.email)).toBe(409);
  const email = 'eva@example.com';
  // Five requests for a code are answered and the sixth is refused. `Promise.all` keeps the order
  // of the calls, and the clock stands still meanwhile.
  const asked = await Promise.all(Array.from({ length: 6 }, () => askCode(email)));
  expect(asked).toEqual([200, 200, 200, 200, 200, 429]);

  const names = { first_name: 'Eva', last_name: 'Rius' };
  const { access_token } = await jsonOf<AuthToken>(
    visitor('POST /auth/verify-register-code', { email, code, ...names }),
  );
  const family = withToken(access_token);
  const child = await jsonOf<Player>(
    family('POST /players', { ...names, birth_date: '2018-03-01', relationship_type: 'mother' }),
  );
  expect(child).toMatchObject({ pending_validation: true, category: { name: 'Benjamí' } });

  // Answers every consent version for the child in one request, with the callback choosing by
  // version id.
  const answerAll = (accepts: (id: number) => boolean) =>
    dataOf(
      family('POST /me/accept-terms', {
        answers: Object.values(CONSENT).map((id) => ({
          player_id: child.id,
          consent_version_id: id,
          accepted: accepts(id),
        })),
      }),
    );
  // `toMatchObject` also compares array lengths, so exactly one consent may remain pending for
  // exactly one player. The other consents can be refused without holding the family up.
  expect(await answerAll(() => false)).toMatchObject({
    complete: false,
    pending_by_player: [{ versions: [{ consent_type: 'participation' }] }],
  });
  // The same questions are answered a second time, so a later answer has to replace the earlier
  // refusal.
  expect(await answerAll((id) => id === CONSENT.participation)).toMatchObject({ complete: true });
});

// The coach is refused one player and allowed another, which shows that the answer depends on the
// child and not just on the role. The admin row shows that an unknown id gives 404 once access is
// granted.
test.each<[DemoAccount, string, number]>([
  ['coach', '/admin/players', 403],
  ['family', '/players', 403],
  ['family', `/players/${PLAYER.nil}`, 403],
  ['family', '/players/1/photo/file', 403],
  ['family', `/sessions/${SESSION.wednesday}?player_id=1`, 403],
  ['family', `/recovery-requests/${RECOVERY_REQUEST.nilAwaitingReview}/document`, 403],
  ['coach', `/players/${PLAYER.nil}`, 403],
  ['coach', `/players/${PLAYER.pau}`, 200],
  ['admin', '/players/999', 404],
])('%s asking for %s gets %i', async (account, path, status) => {
  expect(await statusOf(start().as(account)(`GET ${path}`))).toBe(status);
});

test("no route that names a child answers another child's family", async () => {
  const stranger = start().as('singleChildFamily');
  // The routes are found by their path pattern, so a new one that matches is tested without being
  // listed here.
  const named = collectRoutes(Object.values(routes)).filter(({ path }) =>
    /\/players\/:id|:playerId/.test(path),
  );
  // With no matches the loop below would check nothing and still pass.
  expect(named).not.toEqual([]);

  for (const { method, path } of named) {
    // Every parameter gets the same player's id, even those that name something else. A route must
    // therefore refuse the stranger before it looks up the other ids, or it could answer 404.
    const line = `${method} ${path.replace(/:\w+/g, String(PLAYER.pau))}`;
    const body = method === 'GET' ? undefined : { relationship_type: 'other' };
    // The line is part of the comparison so that a failure names its route.
    expect([line, await statusOf(stranger(line, body))]).toEqual([line, 403]);
  }
});

// These are writes, refused by role, by ownership or by a mismatch in the path. The observation
// row pairs one player's path with another's observation and expects 404, so the id alone must not
// be enough. The first row is the one that succeeds, showing that a coach can edit a folder of
// their own player.
test.each<[DemoAccount, string, object | undefined, number]>([
  ['coach', `PATCH /admin/folders/${FOLDER.pauPhotos}`, { name: 'Gols' }, 204],
  ['coach', `PATCH /admin/folders/${FOLDER.memberDrills}`, { access_level: 'public' }, 403],
  ['coach', `DELETE /admin/folders/${FOLDER.news}`, undefined, 403],
  ['coach', 'DELETE /admin/assets/1', undefined, 403],
  ['coach', 'POST /admin/folders', { name: 'Fotos', scope: 'player', targetId: PLAYER.nil }, 403],
  [
    'coach',
    `POST /players/${PLAYER.pau}/guardians`,
    { email: DEMO_ACCOUNTS.coach.email, relationship_type: 'other' },
    403,
  ],
  ['coach', `PATCH /players/${PLAYER.laia}/observations/${OBSERVATION.pauPrivate}`, {}, 404],
  ['family', `DELETE /admin/folders/${FOLDER.pauPhotos}`, undefined, 403],
  ['family', 'POST /league/actives/nominate', { team_id: TEAM.pau, player_id: PLAYER.nil }, 403],
])('%s sending %s with %j gets %i', async (account, line, body, status) => {
  const { server, as } = start();
  // Clubs nominate in the last week before a window opens.
  server.db.marketWindows.update(MARKET_WINDOW.next, { opens_at: server.db.clock.day(3) });
  expect(await statusOf(as(account)(line, body))).toBe(status);
});

test('lists are paged, and searched without case or accents', async () => {
  const admin = start().as('admin');
  // An offset of 1 skips the first player, and `total` still counts all 40 rather than the two
  // returned.
  expect(await jsonOf(admin('GET /admin/players?limit=2&offset=1'))).toMatchObject({
    data: [{ first_name: 'Guillem' }, { first_name: 'Queralt' }],
    meta: { total: 40, limit: 2, offset: 1 },
  });
  // The `+` stands for a space, so two words are searched, and 'eric' has to match 'Èric'. The
  // array length is compared too, so there must be a single result.
  expect(await dataOf(admin('GET /admin/players?search=FONT+eric'))).toMatchObject([
    { first_name: 'Èric' },
  ]);
});

test('a plain table shows each write in its next read, and keeps rows that are in use', async () => {
  const admin = start().as('admin');
  // A function and not a value, so each call reads the table again after a write.
  const labels = async () =>
    (await jsonOf<{ label: string }[]>(admin('GET /admin/coach-roles'))).map((row) => row.label);

  // A label made of spaces counts as missing.
  expect(await statusOf(admin('POST /admin/coach-roles', { label: ' ' }))).toBe(422);
  const { id } = await dataOf<{ id: number }>(admin('POST /admin/coach-roles', { label: 'Nou' }));
  await admin(`PATCH /admin/coach-roles/${id}`, { label: 'Delegat' });
  expect(await labels()).toContain('Delegat');
  await admin(`DELETE /admin/coach-roles/${id}`);
  expect(await labels()).not.toContain('Delegat');
  expect(await statusOf(admin('DELETE /admin/locations/1'))).toBe(409);
});

// Each body has one field that the route does not read, and the middle column is the name the
// error must give. Values of null and false count as sent, and a field inside a list is named by
// its path, as in 'coaches.ends_on'.
test.each([
  ['POST /admin/pages', 'ends_on', { title: 'Normes', ends_on: '2027-06-20' }],
  ['PATCH /admin/coach-roles/1', 'is_system', { label: 'Delegat', is_system: false }],
  ['POST /admin/league/transfers/1/approve', 'notes', { notes: null }],
  [
    `POST /admin/activities/${ACTIVITY.training}/schedules`,
    'coaches.ends_on',
    {
      season_id: 2,
      location_id: 1,
      start_date: '2026-12-01',
      start_time: '17:00',
      end_time: '18:00',
      coaches: [{ staff_id: 1, coach_role_id: 1, ends_on: '2027-06-20' }],
    },
  ],
])('%s stores nothing and names %s, which it does not read', async (line, field, body) => {
  const warn = jest.spyOn(console, 'warn').mockImplementation();
  const { server, as } = start();
  // The clock is set aside because it is not a table. The rest is serialized whole, so a partial
  // write to any table would show in the comparison.
  const { clock: _, ...tables } = server.db;
  const stored = () => JSON.stringify(Object.values(tables).map((table) => table.all()));
  const before = stored();

  const answer = await as('admin')(line, body);

  const message = `La demo no llegeix «${field}».`;
  expect([answer.status, await answer.json()]).toEqual([422, { error: { message } }]);
  expect(stored()).toBe(before);
  expect(warn).toHaveBeenCalledWith(message);
});

test("a month's seat is on sale while the month has a match to come", async () => {
  // On 28 December the current month has no match left to sell, so the offers must begin with
  // January.
  const family = start({ now: () => new Date('2026-12-28T09:00:00Z') }).as('family');
  const activities = await dataOf<ClubActivity[]>(family('GET /club/activities'));
  const matches = activities.find(({ id }) => id === ACTIVITY.clubMatches);
  expect(matches?.seat_offers?.map(({ month }) => month)).toEqual(['2027-01', '2027-02']);
});

test("a declared absence reaches the coach, and a family sees no other child's", async () => {
  const { as } = start();
  const family = as('family');
  const path = `/sessions/${SESSION.wednesday}`;
  const declare = (justification_type_id: number) =>
    family(`POST ${path}/attendance/declare-intent`, {
      player_id: PLAYER.pau,
      will_attend: false,
      justification_type_id,
    });

  // This reason is refused, so the absence checked below comes from the second declaration.
  expect(await statusOf(declare(JUSTIFICATION.notice))).toBe(422);
  await declare(JUSTIFICATION.illness);

  const absence = { intent_to_attend: false, recovery_eligible: true };
  // The array must have exactly one element, which is how the test shows that the family gets its
  // own child's row and no other.
  expect(await dataOf(family(`GET ${path}`))).toMatchObject({ attendance: [absence] });
  const { attendance } = await dataOf<Session>(as('coach')(`GET ${path}`));
  // The coach gets the whole group, with the declared absence among the eight rows.
  expect(attendance).toHaveLength(8);
  expect(attendance).toContainEqual(expect.objectContaining(absence));
});

// Offsets 0 to 6 start the demo on each day of the week. 224 and 225 days after 2026-11-18 are
// 2027-06-30 and 2027-07-01, so that pair straddles the turn of a month.
test.each([0, 1, 2, 3, 4, 5, 6, 224, 225])(
  '%i days on, the family and the coach have sessions behind, at hand and ahead',
  async (dayOffset) => {
    const { server, as } = start({ dayOffset });
    const { day } = server.db.clock;
    for (const account of ['family', 'coach'] as const) {
      // Checks the same day last week, this week and next week, each with the day after it. At
      // least one session in each range must still be 'scheduled'.
      for (const from of [-7, 0, 7]) {
        const range = `from=${day(from)}&to=${day(from + 1)}`;
        expect(await dataOf(as(account)(`GET /sessions?${range}`))).toContainEqual(
          expect.objectContaining({ status: 'scheduled' }),
        );
      }
    }
  },
);

test('a drawn photo is a PNG, and an uploaded one replaces it at the same address', async () => {
  const { server, as } = start();
  const path = `/players/${PLAYER.pau}/photo`;
  const download = async () =>
    Buffer.from(await (await as('family')(`GET ${path}/file`)).arrayBuffer());

  const png = await download();
  // Compressed pixels start right after the four letters of the chunk type. This reads a single
  // IDAT chunk, not an image split over several.
  const pixels = inflateSync(png.subarray(png.indexOf('IDAT') + 4));
  // Width and height are the big-endian numbers at bytes 16 and 20. Each row has one filter byte
  // and three bytes per pixel, so a 2 by 2 image unpacks to (1 + 6) * 2 = 14 bytes.
  expect(pixels).toHaveLength((1 + png.readUInt32BE(16) * 3) * png.readUInt32BE(20));

  // Built by hand because the usual callers send JSON. The boundary in the header must match the
  // one in the body, and multipart lines end in CRLF.
  const upload = new Request(`https://api.example.com/api/v1${path}`, {
    method: 'POST',
    headers: {
      Authorization: `Bearer ${server.signIn('family').access_token}`,
      'Content-Type': 'multipart/form-data; boundary=edge',
    },
    body: '--edge\r\nContent-Disposition: form-data; name="photo"; filename="a.jpg"\r\nContent-Type: image/jpeg\r\n\r\npixels\r\n--edge--\r\n',
  });
  expect(await jsonOf(server.fetch(upload))).toEqual({ photo_url: `/api/v1${path}/file` });
  // Reading through the same `download` shows that the upload took the place of the drawn photo.
  expect((await download()).toString()).toBe('pixels');
});
