import { Fragment, startTransition, useEffect, useState, type ReactNode } from 'react';

import type { DateRange, Session } from '@/api-client';
import { formatDayDate } from '@/lib/dates';
import { Column, EmptyState, LoadingState } from '@/ui';

import type { HolidayCalendar, LiveActivity } from '../holidays/holidayCalendar';
import { HolidayDayCard } from '../holidays/HolidayDayCard';
import {
  collapsaFestius,
  esFilaFestiva,
  fusionaFestiusDelCalendari,
  type HolidayRow,
} from '../holidays/holidayRows';
import { useDiesFestius } from '../holidays/useDiesFestius';
import { filtraPerCerca } from './search';

type Props = {
  sessions: readonly Session[];
  /** The days whose holidays are listed too. */
  range: DateRange;
  ordre: 'asc' | 'desc';
  cerca: string;
  isLoading: boolean;
  emptyText: string;
  renderSession: (session: Session) => ReactNode;
  onTapActivitat?: (activity: LiveActivity) => void;
};

/** A child's sessions that match the search, with one row for each holiday among them. */
export function SessionsWithHolidays({
  sessions,
  range,
  ordre,
  cerca,
  isLoading,
  emptyText,
  renderSession,
  onTapActivitat,
}: Props) {
  const { diesFestius, nomsFestius, festiusAmbActivitat } = useDiesFestius(range.from, range.to);
  if (isLoading) return <LoadingState compact />;

  const found = collapsaFestius(
    filtraPerCerca(sessions, cerca, (session) => formatDayDate(session.session_date)),
  );
  // The calendar's holidays answer no search, so they are added only while there is none.
  const rows =
    cerca === ''
      ? fusionaFestiusDelCalendari(found, diesFestius, nomsFestius, { ...range, ordre })
      : found;
  if (rows.length === 0) return <EmptyState compact icon="calendar" text={emptyText} />;

  const sessionsOn = (date: string) =>
    rows.filter((row): row is Session => !esFilaFestiva(row) && row.session_date === date);

  return (
    <RowsInSteps>
      {rows.map((row) =>
        esFilaFestiva(row) ? (
          <FilaDiaFestiu
            key={`festiu-${row.session_date}`}
            holiday={row}
            sessions={sessionsOn(row.session_date)}
            festiusAmbActivitat={festiusAmbActivitat}
            onActivityPress={onTapActivitat}
          />
        ) : (
          <Fragment key={row.id}>{renderSession(row)}</Fragment>
        ),
      )}
    </RowsInSteps>
  );
}

const STEP = 10;

/**
 * Draws the first rows at once and the others right after, a few at a time, so that no tap waits for
 * a year of cards. A `ScreenList` would take along what stands above it at each change of tab: the
 * place on the page, and the keyboard of the search.
 */
function RowsInSteps({ children }: { children: readonly ReactNode[] }) {
  const [drawn, setDrawn] = useState(STEP);
  const isWhole = drawn >= children.length;
  useEffect(() => {
    if (!isWhole) startTransition(() => setDrawn(drawn + STEP));
  }, [drawn, isWhole]);

  return <Column gap="md">{children.slice(0, drawn)}</Column>;
}

type HolidayProps = {
  holiday: HolidayRow;
  sessions: readonly Session[];
  festiusAmbActivitat: HolidayCalendar['festiusAmbActivitat'];
  onActivityPress?: (activity: LiveActivity) => void;
};

function FilaDiaFestiu({ holiday: { session_date: iso, nom }, ...card }: HolidayProps) {
  return (
    <HolidayDayCard
      {...card}
      date={iso}
      detail={formatDayDate(iso)}
      name={nom}
      testID={`festiu-${iso}`}
      nameTestID={`festiu-nom-${iso}`}
    />
  );
}
