/*
 * Turns the raw fields of a candidacy into the words, tones and yes-or-no answers that screens
 * show. Apart from looking up translations the functions depend on their arguments alone, so they
 * keep no state and need no order. `CLUB_FIGURES` and `figureLabel` supply the buttons that
 * `useVoting` offers after `asksForFigure` has recognised a refusal.
 */
import type { ActiveCandidacy, ClubFigure } from '@/api-client';
import { t } from '@/i18n';
import { formatDayDate } from '@/lib/dates';
import type { Tint } from '@/ui';

import { roleLabel } from '../labels';

export const PHASE = { notOpen: 0, volunteers: 1, club: 2 } as const;

export const CLUB_FIGURES: readonly ClubFigure[] = ['coach', 'directiu', 'president'];

export function figureLabel(figure: ClubFigure): string {
  return roleLabel(figure === 'coach' ? 'entrenador' : figure);
}

/**
 * Null reads as having no window, and a number outside 0 to 2 reads as closed, so 3 needs no case
 * of its own. `opensAt` counts in phase 1 alone, where a missing date becomes a dash.
 */
export function phaseLabel(phase: number | null, opensAt: string | null | undefined): string {
  switch (phase) {
    case null:
      return t('league.actives.noWindow');
    case PHASE.notOpen:
      return t('league.actives.phase0');
    case PHASE.volunteers:
      return t('league.actives.phase1', { date: opensAt ? formatDayDate(opensAt) : '—' });
    case PHASE.club:
      return t('league.actives.phase2');
    default:
      return t('league.actives.phaseClosed');
  }
}

export function isVotable({ source, status }: ActiveCandidacy): boolean {
  return source === 'club' && status === 'pending';
}

/**
 * An unforeseen status shares the discarded label but stays neutral: the danger tone needs exactly
 * 'discarded'.
 */
export function statusLook({ status }: ActiveCandidacy): { label: string; tone: Tint } {
  if (status === 'pending') return { label: t('league.actives.statusPending'), tone: 'neutral' };
  if (status === 'selected') return { label: t('league.actives.statusSelected'), tone: 'accent' };
  const tone = status === 'discarded' ? 'danger' : 'neutral';
  return { label: t('league.actives.statusDiscarded'), tone };
}

export function sourceLabel({ source }: ActiveCandidacy): string {
  if (source === 'volunteer') return t('league.actives.sourceVolunteer');
  return t(source === 'club' ? 'league.actives.sourceClub' : 'league.actives.sourceAuto');
}

export function isListed(candidacies: readonly ActiveCandidacy[], playerId: number): boolean {
  return candidacies.some(({ player_id }) => player_id === playerId);
}

/** The server says only in words that the voter holds several offices and has to name one. */
export function asksForFigure(refusal: string): boolean {
  return refusal.includes('figura') || refusal.includes('role');
}
