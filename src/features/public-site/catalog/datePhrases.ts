import { deMonth, MONTHS_CA, nowLocal, weekdayName, WEEKDAYS } from '@/lib/dates';
import { capitalize, joinFilled } from '@/lib/text';

type DateText = string | null | undefined;
type DateParts = { year: number; month: number; day: number };

const ARTICLES = {
  start: { elided: "de l'", full: 'del ' },
  end: { elided: "a l'", full: 'al ' },
  single: { elided: "l'", full: 'el ' },
};

function partsOf(date: DateText): DateParts | null {
  const [year, month, day] = (date ?? '').split('-').map(Number);
  return year && month && day ? { year, month, day } : null;
}

/** "U" and "onze" begin with a vowel, so they elide the article. */
function dayPhrase(use: keyof typeof ARTICLES, { day }: DateParts): string {
  return `${ARTICLES[use][day === 1 || day === 11 ? 'elided' : 'full']}${day}`;
}

function monthPhrase({ month }: DateParts): string {
  return deMonth(MONTHS_CA[month - 1]?.toLowerCase() ?? '');
}

/** "Del 28 de juny al 3 de juliol". The month and the year are said once, and this year never. */
export function tramDeDates(from: DateText, to: DateText): string {
  const start = partsOf(from);
  const end = partsOf(to);
  if (!start || !end) return '';

  const sameYear = start.year === end.year;
  const sameMonth = sameYear && start.month === end.month;
  const sameDay = sameMonth && start.day === end.day;
  const withinThisYear = sameYear && end.year === nowLocal().getFullYear();

  return capitalize(
    joinFilled(' ', [
      !sameDay && dayPhrase('start', start),
      !sameMonth && monthPhrase(start),
      !sameYear && `de ${start.year}`,
      dayPhrase(sameDay ? 'single' : 'end', end),
      monthPhrase(end),
      !withinThisYear && `de ${end.year}`,
    ]),
  );
}

/** "Dilluns i dimecres", or "De dilluns a divendres" for three or more days in a row. */
export function nomsDeDies(weekdays: readonly number[] | null | undefined): string {
  const days = WEEKDAYS.filter((day) => weekdays?.includes(day));
  const names = days.map((day) => weekdayName(day).toLowerCase());
  const isRun = days.length >= 3 && Math.max(...days) - Math.min(...days) === days.length - 1;
  if (isRun) return `De ${names[0]} a ${names.at(-1)}`;
  return capitalize(joinFilled(' i ', [names.slice(0, -1).join(', '), names.at(-1)]));
}

/** "De 9:00 a 10:30 h" for "09:00–10:30". Anything but two ends around an en dash is left alone. */
export function franjaHoraria(range: string | null | undefined): string {
  const text = range ?? '';
  const [start, end] = text.split('–').map((time) => time.trim().replace(/^0(?=\d:)/, ''));
  return start && end ? `De ${start} a ${end} h` : text;
}
