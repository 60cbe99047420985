import type { z } from 'zod';

import { loadSchemas, type Schemas } from './loadSchemas';

export type SchemaIssue = z.core.$ZodIssue;
type DriftReporter = (label: string, issues: SchemaIssue[]) => void;

/** `label` names the endpoint method. */
export type Check = { label: string; schema: keyof Schemas };

let driftReporter: DriftReporter = () => {};

export function configureSchemaDriftReporter(reporter: DriftReporter): void {
  driftReporter = reporter;
}

export function reportSchemaMismatch(label: string, issues: SchemaIssue[]): void {
  try {
    driftReporter(label, issues);
  } catch {
    // A failed report must not fail a request that succeeded.
  }
}

/**
 * A soft check: drift is reported and the data goes on exactly as it came, so one odd field
 * never costs a screen. Nothing is stripped and no default is filled in.
 */
export function validateResponse<Data>(label: string, schema: z.ZodType, data: Data): Data {
  // Compiling a schema takes longer than the few checks that it would serve.
  const result = schema.safeParse(data, { jitless: true });
  if (!result.success) {
    console.warn(`[api-client] ${label} response failed schema validation`, result.error.issues);
    reportSchemaMismatch(label, result.error.issues);
  }
  return data;
}

/** No answer waits for its check, and one whose schemas cannot be loaded goes unchecked. */
function withSchemas(validate: (schemas: Schemas) => void): void {
  loadSchemas().then(validate, () => {});
}

export function checkRecord({ label, schema }: Check, record: unknown): void {
  withSchemas((schemas) => validateResponse(label, schemas[schema], record));
}

export function checkList({ label, schema }: Check, rows: unknown[]): void {
  withSchemas((schemas) => validateResponse(label, schemas[schema].array(), rows));
}
