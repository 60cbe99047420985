/*
 * Builds the query options for a family's payments, the paged administrative list and the preview
 * of a matricula recharge.
 */
import { queryOptions } from '@tanstack/react-query';

import { adminMatriculaApi, adminPaymentsApi, paymentsApi, queryKeys } from '@/api-client';

import { bodyOf, recordOf, rowsAndMetaOf } from './payload';

/**
 * Serves as both limit and offset step, so page 2 asks for 20 rows from offset 40. An empty search
 * becomes undefined in the key and the request alike.
 */
export const PAYMENTS_PAGE_SIZE = 20;

export const paymentsQuery = () =>
  queryOptions({
    queryKey: queryKeys.payments.list(),
    queryFn: () => bodyOf(paymentsApi.list()),
  });

/** Pages count from 0. */
export const adminPaymentsQuery = (page: number, search = '') =>
  queryOptions({
    queryKey: queryKeys.adminM13.payments({ page, search: search || undefined }),
    queryFn: () =>
      rowsAndMetaOf(
        adminPaymentsApi.list({
          limit: PAYMENTS_PAGE_SIZE,
          offset: page * PAYMENTS_PAGE_SIZE,
          search: search || undefined,
        }),
      ),
  });

export const matriculaRechargeQuery = (playerId: number) =>
  queryOptions({
    queryKey: queryKeys.payments.matriculaRecharge(playerId),
    queryFn: () => recordOf(adminMatriculaApi.rechargePreview(playerId)),
  });
