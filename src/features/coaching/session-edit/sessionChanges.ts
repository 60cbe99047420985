/*
 * Converts a session into the values of its edit form, and an edited form back into the smallest
 * update. Both directions go through `formOf`, so times are compared in the short form that the
 * inputs show.
 */
import type { Session, SessionChanges } from '@/api-client';
import { shortTime } from '@/lib/dates';

export type SessionForm = { start: string; end: string; cancel: boolean; reason: string };

export function formOf(session: Session): SessionForm {
  return {
    start: shortTime(session.start_time),
    end: shortTime(session.end_time),
    cancel: session.status === 'cancelled',
    reason: session.cancellation_reason ?? '',
  };
}

/**
 * A reason counts only while the session is cancelled. A new cancellation leaves out an empty
 * reason, but emptying a saved one sends `''`, and lifting the cancellation sends `null` with the
 * status.
 */
function cancellationChanges(saved: SessionForm, { cancel, reason }: SessionForm): SessionChanges {
  if (!cancel) return saved.cancel ? { status: 'scheduled', cancellation_reason: null } : {};
  if (!saved.cancel) return { status: 'cancelled', ...(reason && { cancellation_reason: reason }) };
  return reason === saved.reason ? {} : { cancellation_reason: reason };
}

/** Only what differs from the session. An emptied time is no change; the server judges the rest. */
export function sessionChanges(session: Session, form: SessionForm): SessionChanges {
  // A stored `17:30:00` becomes `17:30` here, so an untouched field is no change.
  const saved = formOf(session);
  const changes = cancellationChanges(saved, form);
  if (form.start && form.start !== saved.start) changes.start_time = form.start;
  if (form.end && form.end !== saved.end) changes.end_time = form.end;
  return changes;
}
