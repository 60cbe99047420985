/*
 * Puts a group's mode, size and progress into sentences, with a dash for each limit that is
 * unknown.
 */
import type { LeagueGroupDetail, LeagueMode } from '@/api-client';
import { t } from '@/i18n';

type Size = { min?: number | null; max?: number | null };

/** Only two modes form groups, so anything but "temporada" reads as "carrera". */
export function groupModeLine(
  mode: LeagueMode | null | undefined,
  { min, max }: Size = {},
): string {
  const key =
    mode === 'temporada' ? 'leagueGroup.subtitleTemporada' : 'leagueGroup.subtitleCarrera';
  return t(key, { min: min ?? '—', max: max ?? '—' });
}

type GroupState = Pick<LeagueGroupDetail, 'is_full' | 'missing_to_min' | 'max_players'>;

/**
 * The order matters: a full group is announced as such even if `missing_to_min` is above 0. With a
 * maximum of 9, missing 1 asks for one more player, while missing 0 says that the group may still
 * grow to 9.
 */
export function groupStateLine(group: GroupState): string {
  if (group.is_full) return t('leagueGroup.full');
  if (group.missing_to_min > 0)
    return t('leagueGroup.missingToMin', { count: group.missing_to_min });
  return t('leagueGroup.complete', { max: group.max_players ?? '—' });
}

/** "3 de 9" */
export function groupCountLine(
  group: Pick<LeagueGroupDetail, 'member_count' | 'max_players'>,
): string {
  return t('leagueGroup.countLabel', {
    count: group.member_count ?? 0,
    max: group.max_players ?? '—',
  });
}
