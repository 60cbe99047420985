/*
 * Turns league matches into what the calendar shows: two lists of round groups, a score label and
 * a line of details. A match counts as played only when its status is 'played'; any other status
 * puts it among those to come.
 */
import type { LeagueMatch } from '@/api-client';
import { groupByRound, scoreText } from '@/features/enrolment';
import { t } from '@/i18n';
import { formatDayDate, formatTime } from '@/lib/dates';
import { joinWithDots } from '@/lib/text';

import { matchPhaseLabel } from '../labels';

export type RoundGroup = { round: number; matches: LeagueMatch[] };

export type SplitCalendar = { upcoming: RoundGroup[]; played: RoundGroup[] };

/** The latest round played comes first. A cancelled match stays among those to come. */
export function splitMatches(matches: readonly LeagueMatch[] = []): SplitCalendar {
  // The reverse turns round the order of the groups, not the matches inside them: played groups
  // [1, 2] and [4] become [4] and [1, 2].
  return {
    upcoming: groupByRound(matches.filter(({ status }) => status !== 'played')),
    played: groupByRound(matches.filter(({ status }) => status === 'played')).reverse(),
  };
}

/**
 * A match with only one of its two scores reads as "vs", while 0 and 0 is a real score and reads
 * "0 - 0".
 */
export function scoreLabel(match: Pick<LeagueMatch, 'home_score' | 'away_score'>): string {
  return scoreText(match) ?? t('league.calendar.vs');
}

/**
 * Parts that come out false or empty are dropped by the join, so a regular match without a date or
 * a best player shows just the text for an open date.
 */
export function matchMeta({ match_date, phase, status, mvp_player_name }: LeagueMatch): string {
  return joinWithDots(
    match_date
      ? joinWithDots(formatDayDate(match_date), formatTime(match_date))
      : t('league.public.dateTbd'),
    phase !== 'regular' && matchPhaseLabel(phase),
    status === 'cancelled' && t('league.calendar.cancelled'),
    mvp_player_name && t('league.calendar.mvp', { name: mvp_player_name }),
  );
}
