import type { SessionAttendance } from '@/api-client';
import { t, type TextKey } from '@/i18n';
import { esMarcada } from '@/lib/attendanceMarks';
import { groupBy } from '@/lib/collections';
import { joinWithDots } from '@/lib/text';
import { displayStatusOf, STATUS } from '@/ui';

/** One share of the bar for each status among the marked rows, in order of first appearance. */
export function computeSegments(rows: readonly SessionAttendance[]) {
  const byStatus = groupBy(rows.filter(esMarcada), (row) => row.status?.name ?? 'pending');
  return [...byStatus].map(([code, marked]) => ({
    pct: (marked.length * 100) / rows.length,
    color: STATUS[displayStatusOf(code)].color,
  }));
}

function answerText(answer: boolean | null | undefined, yes: TextKey, no: TextKey): string | null {
  return typeof answer === 'boolean' ? t(answer ? yes : no) : null;
}

/** "Absent · declarat: NO vindrà · avís tard" */
export function noteLine({ status, intent_to_attend, notice_was_on_time }: SessionAttendance) {
  return joinWithDots(
    status?.label,
    answerText(intent_to_attend, 'sessions.detail.declaredWill', 'sessions.detail.declaredNoWill'),
    answerText(notice_was_on_time, 'sessions.detail.noticeOnTime', 'sessions.detail.noticeLate'),
  );
}
