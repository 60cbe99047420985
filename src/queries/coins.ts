/*
 * Defines the queries for coin wallets, coin reasons and the monthly bonus. The three wallet
 * queries take a page number, which goes into the key as it is and into the request as a limit and
 * an offset.
 */
import { queryOptions } from '@tanstack/react-query';

import { adminCoinsApi, coinsApi, queryKeys, type WalletParams } from '@/api-client';

import { listQuery } from './listQuery';
import { bodyOf, rowsAndMetaOf } from './payload';

export const WALLET_PAGE_SIZE = 20;

/** Pages count from 0. */
function walletPage(page: number): WalletParams {
  // Page 0 starts at offset 0 and page 2 at 2 × 20 = 40, so a caller counting from 1 would miss
  // the first 20 rows.
  return { limit: WALLET_PAGE_SIZE, offset: page * WALLET_PAGE_SIZE };
}

export const playerWalletQuery = (playerId: number, page: number) =>
  queryOptions({
    queryKey: queryKeys.coins.player(playerId, page),
    queryFn: () => bodyOf(coinsApi.player(playerId, walletPage(page))),
  });

export const myWalletQuery = (page: number) =>
  queryOptions({
    queryKey: queryKeys.coins.mine(page),
    queryFn: () => bodyOf(coinsApi.mine(walletPage(page))),
  });

export const leagueWalletQuery = (page: number) =>
  queryOptions({
    queryKey: queryKeys.coins.league(page),
    queryFn: () => bodyOf(adminCoinsApi.leagueWallet(walletPage(page))),
  });

export const coinReasonsQuery = () => listQuery(queryKeys.coins.reasons(), adminCoinsApi.reasons);

/**
 * An omitted period reaches both the key and the request as undefined.
 */
export const monthlyBonusQuery = (period?: string) =>
  queryOptions({
    queryKey: queryKeys.coins.monthly(period),
    queryFn: () => rowsAndMetaOf(adminCoinsApi.monthlyRoster(period)),
  });
