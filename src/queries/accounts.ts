/*
 * Defines the queries for the signed-in user's own record and for consents. Each pairs a cache key
 * with a request and a helper that unwraps the answer.
 */
import { queryOptions, type QueryKey } from '@tanstack/react-query';

import { consentApi, meApi, queryKeys } from '@/api-client';

import { listQuery } from './listQuery';
import { bodyOf, recordOf } from './payload';

/**
 * The four queries below differ only in their key: each sends the same request and caches the same
 * body. Two of them under distinct keys therefore cost two requests.
 */
function ownRecordQuery(queryKey: QueryKey) {
  return queryOptions({ queryKey, queryFn: () => bodyOf(meApi.get()) });
}

export const myAccountQuery = () => ownRecordQuery(queryKeys.me.account());
export const myProfileQuery = () => ownRecordQuery(queryKeys.me.profile());
export const myRolesQuery = () => ownRecordQuery(queryKeys.me.roles());
export const myBillingQuery = () => ownRecordQuery(queryKeys.me.billing());

export const consentStatusQuery = () =>
  queryOptions({
    queryKey: queryKeys.consent.status(),
    queryFn: () => recordOf(meApi.consentStatus()),
  });

export const consentVersionsQuery = () =>
  listQuery(queryKeys.consent.current(), consentApi.getCurrentVersions);
