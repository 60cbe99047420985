import type { ClubUpcomingSession } from '@/api-client';
import { t } from '@/i18n';
import { formatDate, isoDay } from '@/lib/dates';
import { textDePlacesLliures } from '@/lib/places';
import { joinWithDots } from '@/lib/text';

type Places = Pick<ClubUpcomingSession, 'free_slots' | 'max_players' | 'waitlist_count'>;

/** An overbooked session is full too; one without a limit never is. */
export function isFull({ free_slots }: Pick<Places, 'free_slots'>): boolean {
  return free_slots != null && free_slots <= 0;
}

export function availabilityLine(session: Places): string {
  const { free_slots, max_players, waitlist_count: count } = session;
  if (free_slots == null) return t('club.unlimitedSlots');
  if (!isFull(session)) return textDePlacesLliures(free_slots, max_players);
  return joinWithDots(t('club.full'), count > 0 && t('club.waitlistCount', { count }));
}

export function sessionOnLine(session: Pick<ClubUpcomingSession, 'session_date' | 'start_time'>) {
  return t('club.sessionOn', {
    date: formatDate(session.session_date),
    time: session.start_time ?? '',
  });
}

/** The date and time that a timestamp spells, whatever its time zone. */
export function dateAndTimeOf(timestamp: string | null | undefined) {
  return { date: formatDate(isoDay(timestamp)), time: timestamp?.slice(11, 16) ?? '' };
}
