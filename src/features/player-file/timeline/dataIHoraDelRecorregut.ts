import type { TimelineEvent } from '@/api-client';
import { formatDate, formatTime, parseDate, toLocalISO } from '@/lib/dates';

type DatedEvent = Partial<Pick<TimelineEvent, 'event_date' | 'created_at' | 'event_params'>>;

function llegeix(text: unknown): Date | null {
  return typeof text === 'string' ? parseDate(text) : null;
}

function isMidnight(date: Date): boolean {
  return date.getHours() + date.getMinutes() + date.getSeconds() === 0;
}

/** An event that has a day and no hour shows when it was recorded. */
function baseTime({ event_date, created_at }: DatedEvent): Date | null {
  const happened = llegeix(event_date);
  return happened && !isMidnight(happened) ? happened : (llegeix(created_at) ?? happened);
}

/** `deDomini` is the day and month on which the fact really happened, if that is another day. */
export function dataIHoraDelRecorregut(event: DatedEvent): {
  quan: string;
  deDomini: string | null;
} {
  const base = baseTime(event);
  if (!base) return { quan: '', deDomini: null };

  const day = toLocalISO(base);
  const real = llegeix(event.event_params?.data_real ?? event.event_params?.des_de);
  const realDay = real ? toLocalISO(real) : day;
  return {
    quan: `${formatDate(day)} ${formatTime(base.toISOString())}`,
    deDomini: realDay === day ? null : formatDate(realDay).slice(0, 'DD/MM'.length),
  };
}
