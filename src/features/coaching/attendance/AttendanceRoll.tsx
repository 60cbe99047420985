/*
 * Draws the staff's roll: a progress bar on top and one row for each attendance entry below.
 * Count, bar and list are all computed from the session passed in, so a mark shows when the
 * caller's session data changes. A tap goes from the row to the function of `useMarkAttendance`,
 * and the evaluation link goes to the router.
 */
import { useQuery, type QueryKey } from '@tanstack/react-query';
import { router } from 'expo-router';
import { useCallback } from 'react';

import { unwrapList, type Session } from '@/api-client';
import { t } from '@/i18n';
import { comptaMarcades } from '@/lib/attendanceMarks';
import { attendanceStatusesQuery } from '@/queries/reference';
import { ProgressBar, Section, Text } from '@/ui';

import { PlayerRow } from './PlayerRow';
import { computeSegments } from './rollRules';
import { useMarkAttendance } from './useMarkAttendance';

type Props = {
  session: Session;
  /** The cache keys that show a mark. */
  marksShownIn: readonly QueryKey[];
  /** A builder of `routes`, so that the evaluation opens in the screen's own stack. */
  evaluationRoute: (playerId: number) => string;
  prominentLinks?: boolean;
};

/** The staff's list of a session's children, each marked with one tap. */
export function AttendanceRoll({ session, marksShownIn, evaluationRoute, prominentLinks }: Props) {
  // Undefined until loaded; the rows then show their children without status chips.
  const { data: statuses } = useQuery(attendanceStatusesQuery());
  // `PlayerRow` is memoised, so a new function at each render would redraw each row. This holds as
  // long as the caller passes the same `evaluationRoute`.
  const evaluate = useCallback(
    (playerId: number) => router.push(evaluationRoute(playerId)),
    [evaluationRoute],
  );

  const rows = unwrapList(session.attendance);
  // An entry without a player puts undefined in this list.
  const mark = useMarkAttendance(
    session.id,
    marksShownIn,
    rows.map(({ player }) => player?.id),
  );
  const progress = t('sessions.detail.markedCount', {
    marked: comptaMarcades(rows),
    total: rows.length,
  });

  return (
    <>
      <Section title={t('admin.attendance')} action={<Text variant="small">{progress}</Text>}>
        <ProgressBar segments={computeSegments(rows)} label={progress} testID="session-progress" />
      </Section>
      <Section title={t('sessions.detail.playersCount', { count: rows.length })}>
        {rows.map((row, index) => (
          <PlayerRow
            key={row.id ?? `unsaved-${index}`}
            row={row}
            statuses={statuses}
            onMark={mark}
            onEvaluate={evaluate}
            prominentLink={prominentLinks}
          />
        ))}
      </Section>
    </>
  );
}
