import type { z } from 'zod';

export type SchemaIssue = z.core.$ZodIssue;
type DriftReporter = (label: string, issues: SchemaIssue[]) => void;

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
  const result = schema.safeParse(data);
  if (!result.success) {
    console.warn(`[api-client] ${label} response failed schema validation`, result.error.issues);
    reportSchemaMismatch(label, result.error.issues);
  }
  return data;
}
