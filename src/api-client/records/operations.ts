export type JsonValue =
  | boolean
  | number
  | string
  | null
  | JsonValue[]
  | { [key: string]: JsonValue };

export type ConfigValueType = 'bool' | 'int' | 'decimal' | 'text' | 'json';

export type ConfigParameter = { param_key: string; value_type: ConfigValueType; value: JsonValue };

export type BroadcastBody = {
  title: string;
  body: string;
  target: 'all';
  /** The route that a tap on the notification opens. */
  screen?: string;
  send_email: boolean;
  email_subject: string;
};

export type BroadcastResult = { sent_push?: number | null; sent_email?: number | null };

/** What the automatic check of justification documents has consumed. */
export type AiUsage = {
  count?: number | null;
  input_tokens?: number | null;
  output_tokens?: number | null;
  cost_usd?: number | null;
};
