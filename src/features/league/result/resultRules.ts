/*
 * Pure functions between a stored match and the form that edits its result. Stored figures become
 * text, typed cells are laid over them, and the merged draft turns into a request body with
 * numbers. Squads and the ids in the saved result become rows, and those rows decide which players
 * the body carries. No state is kept between calls, so a draft can be rebuilt whenever the match
 * or the typed part changes.
 */
import type {
  LeagueMatchDetail,
  MatchResultBody,
  MatchStatLine,
  TeamAssignment,
} from '@/api-client';
import { formatDayDate, formatTime } from '@/lib/dates';
import { joinFilled, joinWithDots } from '@/lib/text';

import { matchPhaseLabel, roundLabel, statusLabel } from '../labels';

export type ResultRow = Pick<
  TeamAssignment,
  'player_id' | 'player_name' | 'is_live' | 'released_at'
>;

/** What was typed for one player: digits, or nothing. */
export type StatDraft = { goals: string; assists: string; minutes: string };

export type StatDrafts = Partial<Record<number, StatDraft>>;

/** `mvp` is a player's id, or empty for none. */
export type ResultDraft = { homeScore: string; awayScore: string; mvp: string; drafts: StatDrafts };

/** What has been entered here. The rest is as the match has it. */
export type TypedResult = Partial<Omit<ResultDraft, 'drafts'>> & {
  drafts: Partial<Record<number, Partial<StatDraft>>>;
};

export const EMPTY_DRAFT: StatDraft = { goals: '', assists: '', minutes: '' };

export function matchSubtitle({ round, phase, match_date, status }: LeagueMatchDetail): string {
  const when = joinFilled(' ', [formatDayDate(match_date), formatTime(match_date)]);
  return joinWithDots(roundLabel(round), matchPhaseLabel(phase), when, statusLabel(status));
}

/**
 * Empty, non-numeric, negative and infinite text gives 0, and fractions are cut: '12.7' becomes 12
 * and '-3' becomes 0.
 */
function toCount(text: string): number {
  const value = Number(text);
  return Number.isFinite(value) && value > 0 ? Math.trunc(value) : 0;
}

/**
 * A stored 0 shows as an empty cell, since `0 || ''` is `''`; `toCount` makes it 0 again on the
 * way out.
 */
function draftsFromMatch({ players }: LeagueMatchDetail): StatDrafts {
  const cell = (count: number) => String(count || '');
  return Object.fromEntries(
    (players ?? []).map(({ player_id, goals, assists, minutes }) => [
      player_id,
      { goals: cell(goals), assists: cell(assists), minutes: cell(minutes) },
    ]),
  );
}

export function resultDraftOf(match: LeagueMatchDetail, typed: TypedResult): ResultDraft {
  const drafts = draftsFromMatch(match);
  for (const [playerId, cells] of Object.entries(typed.drafts)) {
    // Object keys arrive as strings, hence `Number`. Later spreads win, cell by cell: with goals
    // '2' stored and only assists '1' typed, both are kept.
    drafts[Number(playerId)] = { ...EMPTY_DRAFT, ...drafts[Number(playerId)], ...cells };
  }
  // `typed` follows the stored values, so even a field that was emptied here wins. `drafts` must
  // come last, or the typed cells alone would replace the merged ones.
  return {
    homeScore: String(match.home_score ?? ''),
    awayScore: String(match.away_score ?? ''),
    mvp: String(match.mvp_player_id ?? ''),
    ...typed,
    drafts,
  };
}

/** The players that the saved result mentions. */
export function savedPlayerIds({ players, mvp_player_id }: LeagueMatchDetail): Set<number> {
  // Without player lines this is `new Set(undefined)`, an empty set.
  const ids = new Set(players?.map(({ player_id }) => player_id));
  return mvp_player_id == null ? ids : ids.add(mvp_player_id);
}

export function hasSavedResult(match: LeagueMatchDetail): boolean {
  return match.home_score != null || match.away_score != null || savedPlayerIds(match).size > 0;
}

/**
 * Lists each player once, under the team they play for now. One who has left both teams stays only
 * while the saved result mentions them, so that saving again does not drop their figures.
 */
export function buildResultRows(
  homeSquad: readonly TeamAssignment[] | undefined,
  awaySquad: readonly TeamAssignment[] | undefined,
  savedIds: ReadonlySet<number>,
): { home: ResultRow[]; away: ResultRow[] } {
  const entries = [...(homeSquad ?? []), ...(awaySquad ?? [])];
  // Collected from both squads before either is listed, so a player released by one team and live
  // in the other is not kept as a former one.
  const liveIds = new Set(
    entries.filter(({ is_live }) => is_live).map(({ player_id }) => player_id),
  );
  // Shared by both `rowsOf` calls. Home runs first, so a player live in both squads is listed
  // there.
  const shownIds = new Set<number>();

  function rowsOf(squad: readonly TeamAssignment[] = []): ResultRow[] {
    const live = squad.filter(({ is_live }) => is_live);
    const former = squad.filter(
      ({ player_id }) => !liveIds.has(player_id) && savedIds.has(player_id),
    );
    return [...live, ...former].flatMap(({ player_id, player_name, is_live, released_at }) => {
      if (shownIds.has(player_id)) return [];
      shownIds.add(player_id);
      return { player_id, player_name, is_live, released_at };
    });
  }

  return { home: rowsOf(homeSquad), away: rowsOf(awaySquad) };
}

/**
 * Players whose three figures all come to 0 are left out, and so are drafts of players without a
 * row.
 */
function statsPayload(rows: readonly ResultRow[], drafts: StatDrafts): MatchStatLine[] {
  return rows
    .map(({ player_id }) => {
      const { goals, assists, minutes } = drafts[player_id] ?? EMPTY_DRAFT;
      return {
        player_id,
        goals: toCount(goals),
        assists: toCount(assists),
        minutes: toCount(minutes),
      };
    })
    .filter(({ goals, assists, minutes }) => goals + assists + minutes > 0);
}

/**
 * An empty score would be sent as 0, so the form's `canSave` asks for both scores.
 */
export function resultBody(draft: ResultDraft, rows: readonly ResultRow[]): MatchResultBody {
  return {
    home_score: toCount(draft.homeScore),
    away_score: toCount(draft.awayScore),
    mvp_player_id: draft.mvp === '' ? null : Number(draft.mvp),
    players: statsPayload(rows, draft.drafts),
  };
}
