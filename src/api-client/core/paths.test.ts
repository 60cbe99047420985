/*
 * Calls endpoint methods against a fake back end and reads its log, to show how an argument ends
 * up in the URL or stops the request. The query serializer is tested directly.
 */
import { startBackEnd, type BackEnd } from '@test/backEnd';

import { adminConfigParametersApi, configureClient, publicPagesApi } from '..';
import { serializeQuery } from './paths';

const BASE_URL = 'https://academy.example.com/api/v1';
let backEnd: BackEnd;

beforeEach(() => {
  configureClient(BASE_URL, () => 'token', jest.fn(), jest.fn());
  backEnd = startBackEnd();
  backEnd.answer('GET', /./, {});
});

test.each([
  ['qui-som', 'qui-som'],
  ['../../admin/users', '..%2F..%2Fadmin%2Fusers'],
  ['..\\me', '..%5Cme'],
  ['a?all=1#b', 'a%3Fall%3D1%23b'],
  ['%2e%2e', '%252e%252e'],
])('the slug %p stays one segment', async (slug, segment) => {
  await publicPagesApi.show(slug);

  // A percent sign in the argument is escaped as well: `%2e%2e` leaves as `%252e%252e`, which a
  // URL parser does not take for `..`.
  expect(backEnd.log.map(({ url }) => url)).toEqual([`${BASE_URL}/public/pages/${segment}`]);
});

test.each(['', '.', '..'])('the argument %p rejects, and nothing is sent', async (argument) => {
  await expect(publicPagesApi.show(argument)).rejects.toThrow('Invalid path segment');
  // The path is built only when the request leaves, so a bad argument shows up as a rejection and
  // not as a throw from the call.
  await expect(adminConfigParametersApi.update(argument, 1)).rejects.toThrow('Invalid path');

  expect(backEnd.log).toEqual([]);
});

test('a query keeps 0 and false, and drops only what is absent', () => {
  const query = { offset: 0, history: false, from: null, to: undefined, search: 'Pau & Núria' };

  expect(serializeQuery(query)).toBe('offset=0&history=false&search=Pau%20%26%20N%C3%BAria');
});
