/*
 * Follows answers from a fake back end through the endpoint methods to the caller, to pin what the
 * readers make of each envelope. The schema check runs beside that path: it can warn and report,
 * but the data arrives unchanged. The drift reporter is shared module state, so it is set anew
 * before each test.
 */
import { z } from 'zod';

import { startBackEnd, type BackEnd } from '@test/backEnd';

import {
  adminUsersApi,
  configureClient,
  configureSchemaDriftReporter,
  playersApi,
  unwrapData,
} from '..';
import { validateResponse } from './schemaCheck';

const PAU = {
  id: 7,
  first_name: 'Pau',
  last_name: 'Serra',
  birth_date: '2015-04-02',
  photo_url: null,
  dominant_foot: null,
  nationality_id: null,
  is_active: true,
  beyond_the_schema: 'kept',
};

let backEnd: BackEnd;
const reportDrift = jest.fn();

beforeEach(() => {
  configureClient('https://academy.example.com/api/v1', () => null, jest.fn(), jest.fn());
  configureSchemaDriftReporter(reportDrift.mockReset());
  backEnd = startBackEnd();
});

afterEach(() => jest.restoreAllMocks());

test.each([
  ['bare', [PAU], [PAU]],
  ['in data', { data: [PAU] }, [PAU]],
  ['without data', { meta: {} }, []],
  ['null', null, []],
])('a list that comes %s reaches the caller as an array', async (_, body, rows) => {
  backEnd.answer('GET', '/players', body);

  expect((await playersApi.list()).data).toEqual(rows);
  expect(reportDrift).not.toHaveBeenCalled();
});

test('a record comes out of data, unless data is null', () => {
  expect(unwrapData({ data: PAU })).toBe(PAU);
  // A null `data` makes `unwrapData` fall back to the whole body.
  expect(unwrapData<object>({ id: 1, data: null })).toEqual({ id: 1, data: null });
});

test('drift is logged and reported, and the data arrives even if the report fails', async () => {
  const warn = jest.spyOn(console, 'warn').mockImplementation(() => {});
  reportDrift.mockImplementation(() => {
    throw new Error('reporter down');
  });
  const nameless = { ...PAU, first_name: '' };
  backEnd.answer('GET', '/players', [nameless]);
  backEnd.answer('GET', '/players/7', { data: PAU });

  expect((await playersApi.list()).data).toEqual([nameless]);
  expect((await playersApi.get(7)).data).toEqual({ data: PAU });

  // The list check wraps the row's schema in an array, so an issue's path starts with the row's
  // index, here 0.
  const issues = [expect.objectContaining({ path: [0, 'first_name'] })];
  // `PAU` passes as a list row but drifts as the answer of `get`; that second entry shows that the
  // reporter is still called after it has thrown once.
  expect(reportDrift.mock.calls).toEqual([
    ['playersApi.list', issues],
    ['playersApi.get', expect.any(Array)],
  ]);
  expect(warn).toHaveBeenCalledWith(
    '[api-client] playersApi.list response failed schema validation',
    issues,
  );
});

test('an answer is checked without compiling its schema first, which takes a phone long', () => {
  const schema = z.object({ id: z.number() });
  const compile = jest.spyOn(globalThis, 'Function');
  // Zod compiles a schema through the `Function` constructor, so this spy would see it.
  validateResponse('playersApi.get', schema, PAU);
  expect(compile).not.toHaveBeenCalled();
});

const USERS = [{ id: 1 }, { id: 2 }];
const META = { total: 90, limit: 2, offset: 4 };

// The server's `meta` wins whole over the query: asked for 50, the last case still gives 2.
// Without it, the total is the number of rows received, and a missing query means limit 20 and
// offset 0.
test.each([
  [{ limit: 50, offset: 40 }, USERS, { total: 2, limit: 50, offset: 40 }],
  [undefined, { data: USERS }, { total: 2, limit: 20, offset: 0 }],
  [{ limit: 50 }, { data: USERS, meta: META }, META],
])('asking for the page %j and receiving %j gives the meta %j', async (query, body, meta) => {
  backEnd.answer('GET', '/admin/users', body);

  expect((await adminUsersApi.list(query)).data).toEqual({ data: USERS, meta });
});
