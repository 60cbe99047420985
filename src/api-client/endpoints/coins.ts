/*
 * Reads coin wallets and lets admins move coins, keep the list of reasons and grant the monthly
 * bonus. A wallet is reached by player, for the signed-in user or for the league, and has the type
 * `Wallet` in each case. Single movements answer with a `CoinMovementResult`, while the monthly
 * grant sends a list of members and answers with a number.
 */
import { apiClient } from '../core/client';
import type { DataBody, MetaBody } from '../core/envelopes';
import { path } from '../core/paths';
import type {
  CoinAdjustmentBody,
  CoinMovementResult,
  CoinReason,
  CoinReasonBody,
  MonthlyBonusMeta,
  MonthlyRosterEntry,
  PlayerCoinsBody,
  Wallet,
  WalletParams,
} from '../records/coins';

export const coinsApi = {
  player: (playerId: number, params: WalletParams) =>
    apiClient.get<Wallet>(path`/players/${playerId}/wallet`, { params }),
  mine: (params: WalletParams) => apiClient.get<Wallet>('/me/wallet', { params }),
};

export const adminCoinsApi = {
  reasons: () => apiClient.get<DataBody<CoinReason[]>>('/admin/coins/reasons'),
  /** The inactive reasons too. */
  reasonsAll: () =>
    apiClient.get<DataBody<CoinReason[]>>('/admin/coins/reasons', { params: { all: 1 } }),
  createReason: (body: CoinReasonBody) => apiClient.post('/admin/coins/reasons', body),
  updateReason: (reasonId: number, body: CoinReasonBody) =>
    apiClient.patch(path`/admin/coins/reasons/${reasonId}`, body),
  deleteReason: (reasonId: number) => apiClient.delete(path`/admin/coins/reasons/${reasonId}`),
  addToPlayer: (playerId: number, body: PlayerCoinsBody) =>
    apiClient.post<DataBody<CoinMovementResult>>(
      path`/admin/coins/players/${playerId}/movements`,
      body,
    ),
  // Null stays in the JSON body, unlike `undefined`, so the request still carries the key when
  // there is no text.
  editObservations: (movementId: number, observations: string | null) =>
    apiClient.patch(path`/admin/coins/movements/${movementId}/observations`, { observations }),
  leagueWallet: (params: WalletParams) =>
    apiClient.get<Wallet>('/admin/coins/league-wallet', { params }),
  adjustLeague: (body: CoinAdjustmentBody) =>
    apiClient.post<DataBody<CoinMovementResult>>('/admin/coins/league-wallet/movements', body),
  /** Without a period, the current one. */
  monthlyRoster: (period?: string) =>
    apiClient.get<MetaBody<MonthlyRosterEntry[], MonthlyBonusMeta>>('/admin/coins/monthly-bonus', {
      params: { period },
    }),
  // `period` may be undefined but can't be left out of the call, so the caller has to decide.
  // Passing the value that was given to `monthlyRoster` keeps the grant on the same period as the
  // roster. `granted` may be missing or null in the reply and needs a fallback.
  grantMonthly: (memberIds: number[], period: string | undefined) =>
    apiClient.post<DataBody<{ granted?: number | null }>>('/admin/coins/monthly-bonus', {
      club_member_ids: memberIds,
      period,
    }),
};
