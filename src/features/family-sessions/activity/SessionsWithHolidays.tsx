import { Fragment, type ReactNode } from 'react';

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
    <Column gap="md">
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
    </Column>
  );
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
