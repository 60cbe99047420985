type ErrorExtras = { reason?: string; details?: unknown[]; player_id?: number };

/** Thrown anywhere under a route, it becomes the answer: `{ error: { message, ...extras } }`. */
export class Refusal extends Error {
  readonly status: number;
  readonly extras: ErrorExtras;

  constructor(status: number, message: string, extras: ErrorExtras = {}) {
    super(message);
    this.status = status;
    this.extras = extras;
  }
}

export function unauthorized(): Refusal {
  return new Refusal(401, 'La sessió ha caducat.');
}

export function forbidden(): Refusal {
  return new Refusal(403, 'No tens permís per fer aquesta acció.');
}

export function notFound(): Refusal {
  return new Refusal(404, "No s'ha trobat el que busques.");
}

/** The value, or a 404 for the request that asked. */
export function orNotFound<Value>(value: Value | null | undefined): Value {
  if (value == null) throw notFound();
  return value;
}
