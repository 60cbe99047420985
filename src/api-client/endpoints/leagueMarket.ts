/*
 * Runs the league's transfer market from two sides: admins manage windows, transfers and active
 * marks, while members propose, volunteer, nominate and vote. A transfer body can be tried with
 * `preview`, sent with `createTransfer`, and the transfer is then settled by id with `approve` or
 * `reject`. Both kinds of vote are typed to answer with the proposal or candidacy voted on, so a
 * caller can take the new state from the reply.
 */
import { apiClient } from '../core/client';
import type { DataBody } from '../core/envelopes';
import { path } from '../core/paths';
import type {
  ActiveCandidacy,
  ActivesStatus,
  BelowMinimumTeam,
  CandidacyVoteBody,
  CreateMarketWindowBody,
  MarketActive,
  MarketActiveBody,
  MarketActiveFilters,
  MarketTransfer,
  MarketWindow,
  MarketWindowBody,
  NominationBody,
  ProposalBody,
  ProposalVoteBody,
  TransferBody,
  TransferFilters,
  TransferPreview,
  TransferProposal,
  VolunteerBody,
} from '../records/leagueMarket';

export const adminMarketApi = {
  windows: (params?: { season_id?: number }) =>
    apiClient.get<DataBody<MarketWindow[]>>('/admin/league/market-windows', { params }),
  createWindow: (body: CreateMarketWindowBody) =>
    apiClient.post('/admin/league/market-windows', body),
  updateWindow: (windowId: number, body: MarketWindowBody) =>
    apiClient.patch(path`/admin/league/market-windows/${windowId}`, body),
  // Opening and closing have routes of their own, separate from `updateWindow`. The id says all
  // that is needed, so the body is an empty object.
  openWindow: (windowId: number) =>
    apiClient.post(path`/admin/league/market-windows/${windowId}/open`, {}),
  closeWindow: (windowId: number) =>
    apiClient.post(path`/admin/league/market-windows/${windowId}/close`, {}),
  deleteWindow: (windowId: number) =>
    apiClient.delete(path`/admin/league/market-windows/${windowId}`),

  transfers: (params: TransferFilters) =>
    apiClient.get<DataBody<MarketTransfer[]>>('/admin/league/transfers', { params }),
  transfer: (transferId: number) =>
    apiClient.get<DataBody<MarketTransfer>>(path`/admin/league/transfers/${transferId}`),
  // Takes the same `TransferBody` as `createTransfer`, so a form can send one object to both. The
  // reply is a `TransferPreview`, not a transfer with an id to approve.
  preview: (body: TransferBody) =>
    apiClient.post<DataBody<TransferPreview>>('/admin/league/transfers/preview', body),
  createTransfer: (body: TransferBody) => apiClient.post('/admin/league/transfers', body),
  /** Completes the transfer and moves the coins of its settlement. */
  approve: (transferId: number) =>
    apiClient.post(path`/admin/league/transfers/${transferId}/approve`, {}),
  // The reason is optional; when left out, its key drops out of the JSON body.
  reject: (transferId: number, reason?: string) =>
    apiClient.post(path`/admin/league/transfers/${transferId}/reject`, { reason }),

  active: (params: MarketActiveFilters) =>
    apiClient.get<DataBody<MarketActive[]>>('/admin/league/market-active', { params }),
  mark: (body: MarketActiveBody) => apiClient.post('/admin/league/market-active', body),
  // Expects the mark's own id, whereas `mark` takes a whole body.
  unmark: (markId: number) => apiClient.delete(path`/admin/league/market-active/${markId}`),
  // The market window must be given here, while `leagueActivesApi.status` can do without one.
  belowMinimum: (params: { market_window_id: number }) =>
    apiClient.get<DataBody<BelowMinimumTeam[]>>('/admin/league/market-active/below-minimum', {
      params,
    }),
};

/**
 * `propose` has no typed reply, so the id that `vote` needs has to come from `list`.
 */
export const leagueProposalsApi = {
  list: () => apiClient.get<DataBody<TransferProposal[]>>('/league/proposals'),
  propose: (body: ProposalBody) => apiClient.post('/league/proposals', body),
  vote: (proposalId: number, body: ProposalVoteBody) =>
    apiClient.post<DataBody<TransferProposal>>(path`/league/proposals/${proposalId}/vote`, body),
};

/**
 * A candidacy starts with `volunteer` or `nominate` and is then voted on by its id. Neither of the
 * two has a typed reply, so the state afterwards comes from `status`, which is typed as
 * `ActivesStatus` without a `DataBody` around it.
 */
export const leagueActivesApi = {
  /** Without a window, the next one. */
  status: (windowId?: number | null) =>
    apiClient.get<ActivesStatus>('/league/actives', { params: { market_window_id: windowId } }),
  volunteer: (body: VolunteerBody) => apiClient.post('/league/actives/volunteer', body),
  nominate: (body: NominationBody) => apiClient.post('/league/actives/nominate', body),
  vote: (candidacyId: number, body: CandidacyVoteBody) =>
    apiClient.post<DataBody<ActiveCandidacy>>(path`/league/actives/${candidacyId}/vote`, body),
};
