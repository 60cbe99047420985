/*
 * Names the cache entries for plans, subscriptions, payments and coins, with the child's id first
 * wherever an entry belongs to one child.
 */
import { keyFamily } from './keyFamily';

/**
 * `trialPreview` turns the ids into texts in a new array before sorting, so the caller's list
 * keeps its order and the order of choice does not matter: [10, 9] and [9, 10] both give ['10',
 * '9'].
 */
export const plans = {
  list: keyFamily<[playerId: number]>('plans-list'),
  schedules: keyFamily<[planId: number, playerId: number]>('plans-schedules'),
  /** Stands under the child's plans, so that whatever refreshes them refreshes it too. */
  trialPreview: (playerId: number, planId: number, scheduleIds: readonly number[]) =>
    ['plans-list', playerId, 'trial-preview', planId, scheduleIds.map(String).sort()] as const,
};

export const subscriptions = {
  list: keyFamily('subscriptions-list'),
  ofPlayer: keyFamily<[playerId: number]>('admin-subs-of-player'),
};

export const payments = {
  list: keyFamily('payments-list'),
  matriculaRecharge: keyFamily<[playerId: number]>('matricula-recharge'),
};

/**
 * `player(5)` begins the key of every page of child 5, page 0 included.
 */
export const coins = {
  player: keyFamily<[playerId: number, page: number]>('coins-player'),
  mine: keyFamily<[page: number]>('coins-me'),
  reasons: keyFamily('coins-reasons'),
  reasonsAdmin: keyFamily('coins-reasons-admin'),
  league: keyFamily<[page: number]>('coins-league'),
  monthly: keyFamily<[period: string]>('coins-monthly'),
};
