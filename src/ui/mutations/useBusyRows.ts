import { useQueryClient } from '@tanstack/react-query';
import { useMemo, useSyncExternalStore } from 'react';

import { type Flight, flightsOf, type Flights } from './flights';

/** The busy flights of one subject. The array is a new one only when they have changed. */
export function useBusyFlights(subject: unknown): readonly Flight[] {
  const flights = flightsOf(useQueryClient());
  const read = useMemo(() => createReader(flights, subject), [flights, subject]);
  return useSyncExternalStore(flights.subscribe, read, read);
}

/** For a component that shows or edits rows whose writes are sent from elsewhere. */
export function useBusyRows(subject: string) {
  return holdsRow(useBusyFlights(subject));
}

/** As `useBusyRows`, but only until the answer: a form waits for its own record's reload itself. */
export function useSendingRows(subject: string) {
  return holdsRow(useBusyFlights(subject).filter((flight) => flight.isSending));
}

/** Whether one of the flights is for the row. Without a row, whether there is any. */
export function holdsRow(flights: readonly Flight[]) {
  return (row?: unknown) => flights.some((flight) => row === undefined || flight.row === row);
}

function createReader(flights: Flights, subject: unknown) {
  let last: Flight[] = [];
  let lastSending = 0;
  return () => {
    const busy = flights.busy().filter((flight) => flight.subject === subject);
    const sending = busy.filter((flight) => flight.isSending).length;
    const isSame = busy.length === last.length && busy.every((flight, n) => flight === last[n]);
    if (!isSame || sending !== lastSending) [last, lastSending] = [busy, sending];
    return last;
  };
}
