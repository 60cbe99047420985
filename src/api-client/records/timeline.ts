export type TimelineEventType =
  | 'evaluation'
  | 'injury'
  | 'milestone'
  | 'note'
  | 'document'
  | 'tc_transaction'
  | 'attendance';

/** The record that an event opens, and the values of its title. */
export type TimelineEventParams = {
  evaluation_id?: number | null;
  observation_id?: number | null;
  health_id?: number | null;
  asset_id?: number | null;
  transaction_id?: number | null;
  /** When the fact really happened, if not on the event's date. */
  data_real?: string | null;
  des_de?: string | null;
  date?: string | null;
  label?: string | null;
  amount?: number | string | null;
};

export type TimelineEvent = {
  id: number;
  player_id: number;
  event_type: TimelineEventType;
  /** Shown when `event_key` names no text of the catalogue. */
  title: string;
  body?: string | null;
  /** A date or a date-time. */
  event_date: string;
  created_by_name?: string | null;
  created_at: string;
  event_key?: string | null;
  event_params?: TimelineEventParams | null;
};
