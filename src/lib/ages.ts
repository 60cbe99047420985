/*
 * Turns a range of birth years into a Catalan label, and a birth date into an age. `etiquetaEdats`
 * joins the years with a school course or a sports category, both counted from the year the season
 * started, so the same range reads differently from July on. The label helpers take their bounds
 * through `yearRange`, so these may come swapped or one may be missing.
 */
import { nowLocal, parseDate } from './dates';
import { joinWithDots } from './text';

type Year = number | null | undefined;

/**
 * `Date.getMonth` counts from 0.
 */
const JULY = 6;
const AGE_IN_FIRST_COURSE = 3;
/**
 * The order matters: the index is the age reached in the season's first year, less 3.
 */
const SCHOOL_COURSES = [
  'I3',
  'I4',
  'I5',
  '1r de Primària',
  '2n de Primària',
  '3r de Primària',
  '4t de Primària',
  '5è de Primària',
  '6è de Primària',
  "1r d'ESO",
  "2n d'ESO",
  "3r d'ESO",
  "4t d'ESO",
];

function isYear(year: Year): year is number {
  return Number.isFinite(year);
}

/** With one bound missing, the other stands for both. */
function yearRange(from: Year, to: Year): { oldest: number; youngest: number } | null {
  const years = [from, to].filter(isYear);
  return years.length ? { oldest: Math.min(...years), youngest: Math.max(...years) } : null;
}

function etiquetaAnysNaixement(from: Year, to: Year): string | null {
  const range = yearRange(from, to);
  if (!range) return null;
  const { oldest, youngest } = range;
  // `yearRange` has filled in the missing bound by now, so only the arguments tell which one was
  // open.
  if (!isYear(from)) return `Nascuts el ${youngest} o abans`;
  if (!isYear(to)) return `Nascuts el ${oldest} o després`;
  if (oldest === youngest) return `Nascuts el ${oldest}`;
  // Up to four years are listed one by one: 2014 to 2017 is, 2010 to 2014 becomes a span.
  if (youngest - oldest > 3) return `Nascuts del ${oldest} al ${youngest}`;
  const allButLast = Array.from({ length: youngest - oldest }, (_, index) => oldest + index);
  return `Nascuts el ${allButLast.join(', ')} i ${youngest}`;
}

/** The sports season starts in July. */
function anyInicialDeTemporada(date: Date = nowLocal()): number {
  // June 2026 gives 2025, July 2026 gives 2026.
  return date.getFullYear() - (date.getMonth() < JULY ? 1 : 0);
}

function etiquetaSubX(from: Year, to: Year, season = anyInicialDeTemporada()): string | null {
  const range = yearRange(from, to);
  if (!range) return null;
  // The youngest players have the latest birth year, hence the lower number: in 2025, 2015 gives
  // 11.
  const young = season + 1 - range.youngest;
  const old = season + 1 - range.oldest;
  // Children born after the season's first year have no category yet, and then the whole range
  // goes without one.
  if (young <= 0) return null;
  if (young === old) return `Sub-${young}`;
  return old - young === 1 ? `Sub-${young} i Sub-${old}` : `Del Sub-${young} al Sub-${old}`;
}

function etiquetaCursEscolar(
  from: Year,
  to: Year,
  season = anyInicialDeTemporada(),
): string | null {
  const range = yearRange(from, to);
  if (!range) return null;
  // In 2025, a birth year of 2019 gives 2025 - 2019 - 3 = 3, "1r de Primària". An index outside
  // the list reads as undefined.
  const first = SCHOOL_COURSES[season - range.youngest - AGE_IN_FIRST_COURSE];
  const last = SCHOOL_COURSES[season - range.oldest - AGE_IN_FIRST_COURSE];
  // One end outside the school years drops the label, not just that end.
  if (!first || !last) return null;
  return first === last ? first : `De ${first} a ${last}`;
}

type Audience = { schoolOnly?: boolean | null; activityTypeName?: string | null };

/** Who an activity is for: "Nascuts el 2015 · Sub-11". The league has categories of its own, so it gets only the years. */
export function etiquetaEdats(
  from: Year,
  to: Year,
  { schoolOnly, activityTypeName }: Audience = {},
): string | null {
  const years = etiquetaAnysNaixement(from, to);
  if (!years || activityTypeName === 'league') return years;
  return joinWithDots(years, schoolOnly ? etiquetaCursEscolar(from, to) : etiquetaSubX(from, to));
}

/** Whole years today, or null without a readable birth date. */
export function calculateAge(birthDate: string | null | undefined): number | null {
  const birth = parseDate(birthDate);
  if (!birth) return null;
  const today = nowLocal();
  // The days count only when the months are equal, as `||` moves on from a difference of 0.
  const birthdayIsAhead =
    (today.getMonth() - birth.getMonth() || today.getDate() - birth.getDate()) < 0;
  return today.getFullYear() - birth.getFullYear() - (birthdayIsAhead ? 1 : 0);
}
