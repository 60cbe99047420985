/*
 * Builds the query options for market windows, transfers, proposals and active players. Lists are
 * cached as bare rows, a single transfer as a record, and the actives' status with its meta. The
 * filters are part of the key, so each combination is loaded by itself.
 */
import { queryOptions } from '@tanstack/react-query';

import {
  adminMarketApi,
  leagueActivesApi,
  leagueProposalsApi,
  queryKeys,
  type MarketActiveFilters,
  type TransferFilters,
} from '@/api-client';

import { listQuery } from './listQuery';
import { recordOf, rowsAndMetaOf } from './payload';

export const marketWindowsQuery = () =>
  listQuery(queryKeys.league.windows(), () => adminMarketApi.windows());

export const transfersQuery = (filters: TransferFilters) =>
  listQuery(queryKeys.league.transfers(filters), () => adminMarketApi.transfers(filters));

/**
 * Resolves to null when the answer holds no record, so readers must handle null as well as a load
 * in progress.
 */
export const transferQuery = (transferId: number) =>
  queryOptions({
    queryKey: queryKeys.league.transfer(transferId),
    queryFn: () => recordOf(adminMarketApi.transfer(transferId)),
  });

export const marketActiveQuery = (filters: MarketActiveFilters) =>
  listQuery(queryKeys.league.marketActive(filters), () => adminMarketApi.active(filters));

export const belowMinimumQuery = (windowId: number) =>
  listQuery(queryKeys.league.belowMinimum(windowId), () =>
    adminMarketApi.belowMinimum({ market_window_id: windowId }),
  );

export const proposalsQuery = () =>
  listQuery(queryKeys.league.proposals(), leagueProposalsApi.list);

export const leagueActivesQuery = () =>
  queryOptions({
    queryKey: queryKeys.league.actives(),
    // The meta is kept here, so readers take the rows from `data.data`.
    queryFn: () => rowsAndMetaOf(leagueActivesApi.status()),
  });
