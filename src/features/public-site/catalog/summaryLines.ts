/*
 * Turns an activity's summary into the short lines of its card. Each helper words one topic and
 * returns an empty text when it has nothing to say, and `summaryLines` drops those at the end. The
 * order of the array is the order on the card.
 */
import type { PublicActivitySummary } from '@/api-client';
import { etiquetaEdats } from '@/lib/ages';
import { shortWeekdayName } from '@/lib/dates';
import { formatAmount } from '@/lib/money';
import { joinFilled, joinWithDots } from '@/lib/text';

import { franjaHoraria, nomsDeDies, tramDeDates } from './datePhrases';

type SummaryLine = { icon: 'map-pin' | 'calendar' | 'users' | 'tag'; text: string };

const MAX_NAMED_VENUES = 2;

/** Where, when, for whom and for how much: the lines of a catalogue card that have something to say. */
export function summaryLines(summary: PublicActivitySummary | null | undefined): SummaryLine[] {
  if (!summary) return [];
  // A written note takes the place of the computed schedule, and the venues go with it.
  const note = summary.public_schedule_note;
  const lines: SummaryLine[] = [
    { icon: 'map-pin', text: note ? '' : venuesText(summary) },
    { icon: 'calendar', text: note || scheduleText(summary) },
    { icon: 'users', text: agesText(summary) },
    { icon: 'tag', text: priceText(summary) },
  ];
  return lines.filter(({ text }) => text);
}

function venuesText(summary: PublicActivitySummary): string {
  // Empty names are dropped before counting, so they can't push the list over the limit into "3
  // seus".
  const venues = summary.venues?.filter(Boolean) ?? [];
  return venues.length > MAX_NAMED_VENUES ? `${venues.length} seus` : joinWithDots(...venues);
}

function scheduleText(summary: PublicActivitySummary): string {
  // The weekdays of the dates serve only when `days` gives no text. This comes before the dates,
  // whose fallback wording needs to know whether any weekday was found.
  const days =
    joinFilled(', ', summary.days?.map(shortWeekdayName) ?? []) ||
    nomsDeDies(summary.date_weekdays);
  const dates =
    tramDeDates(summary.date_from, summary.date_to) ||
    (!days && summary.has_specific_dates ? 'Dates concretes' : '');
  const times = summary.times?.filter(Boolean) ?? [];
  // Several time ranges are left out altogether, since the line couldn't tell which belongs to
  // which day.
  return joinWithDots(dates, days, times.length === 1 && franjaHoraria(times[0]));
}

function agesText(summary: PublicActivitySummary): string {
  const audience = {
    schoolOnly: summary.school_only,
    activityTypeName: summary.activity_type_name,
  };
  return etiquetaEdats(summary.birth_year_from, summary.birth_year_to, audience) ?? '';
}

/** "15" and "15,50": whole euros go without decimals. */
function euros(cents: number): string {
  // 3500 cents give "35", while 1505 keep their decimals as "15,05".
  return formatAmount(cents).replace(',00', '');
}

function priceText({ prices, school_only }: PublicActivitySummary): string {
  const [first, ...others] = prices ?? [];
  // Covers a missing or empty list and a missing amount, but lets 0 through, which the next line
  // words as free or for the school's pupils only.
  if (first?.amount_cents == null) return '';
  if (first.amount_cents === 0) return school_only ? 'Exclusiva alumnes del centre' : 'Gratuïta';
  const price = `${euros(first.amount_cents)} €${first.interval === 'month' ? '/mes' : ''}`;
  return others.length > 0 ? `Des de ${price}` : price;
}
