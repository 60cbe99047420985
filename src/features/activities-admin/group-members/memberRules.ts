import type { Schedule, ScheduleEnrollment } from '@/api-client';
import { t } from '@/i18n';
import { formatDate, shortWeekdayName } from '@/lib/dates';
import { fullName, joinFilled, joinWithDots } from '@/lib/text';

export type Candidate = {
  id: number;
  first_name?: string | null;
  last_name?: string | null;
  birth_date?: string | null;
};

/** The players found who are not in the group now, and how many were left out because they are. */
export function candidatsQueEncaraNoHiSon(
  results: readonly Candidate[],
  enrollments: readonly ScheduleEnrollment[],
) {
  const enrolled = new Set(
    enrollments
      .filter((enrollment) => !enrollment.unenrolled_at)
      .map((enrollment) => Number(enrollment.player?.id))
      .filter(Number.isFinite),
  );
  const candidats = results.filter((player) => !enrolled.has(Number(player.id)));
  return { candidats, jaInscrits: results.length - candidats.length };
}

/** The birth date tells apart two children of the same name. */
export function etiquetaDelCandidat(player: Candidate): string {
  return joinWithDots(fullName(player), formatDate(player.birth_date));
}

export function destinationLabel({ name, day_of_week, start_time }: Schedule): string {
  return joinWithDots(name, shortWeekdayName(day_of_week), start_time);
}

/** "Des de 01/09/2026 fins a 15/10/2026" */
export function membershipPeriod(
  from: string | null | undefined,
  until: string | null | undefined,
): string {
  return joinFilled(' ', [
    from && t('admin.scheduleEdit.sinceDate', { date: formatDate(from) }),
    until && t('admin.scheduleEdit.untilDate', { date: formatDate(until) }),
  ]);
}
