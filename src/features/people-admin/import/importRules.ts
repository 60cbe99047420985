import {
  type AdminPlan,
  errorDetail,
  errorReason,
  errorStatus,
  type FileDescriptor,
  type ImportRowError,
  type PlayerImportResult,
} from '@/api-client';
import { t } from '@/i18n';
import { joinWithDots } from '@/lib/text';

export type ImportChoices = {
  schoolId: number | null;
  planId: number | null;
  priceId: number | null;
  /** In the order in which they were chosen. */
  groupIds: number[];
  file: FileDescriptor | null;
};

export const NO_PLAN = { planId: null, priceId: null, groupIds: [] };

/** A plan tied to a school is offered only once that school is chosen. */
export function freePlansFor(plans: AdminPlan[], schoolId: number | null): AdminPlan[] {
  return plans.filter(
    (plan) =>
      (plan.category?.code === 'free' || plan.billing_type === 'free') &&
      (!plan.school || plan.school.id === schoolId),
  );
}

export type ImportRequest = { file: FileDescriptor; fields: Record<string, string> };

/** Null while something is still to be chosen. */
export function importRequest(choices: ImportChoices): ImportRequest | null {
  const { schoolId, planId, priceId, groupIds, file } = choices;
  if (!schoolId || !planId || !priceId || groupIds.length === 0 || !file) return null;
  return {
    file,
    fields: {
      school_id: String(schoolId),
      plan_id: String(planId),
      plan_price_id: String(priceId),
      schedule_ids: groupIds.join(','),
    },
  };
}

/** The rows to correct when the server has refused the whole file; null for any other failure. */
export function errorsDeValidacio(error: unknown): ImportRowError[] | null {
  if (errorStatus(error) !== 422 || errorReason(error) !== 'import_validation_failed') return null;
  const details = errorDetail(error)?.details;
  return Array.isArray(details) ? (details as ImportRowError[]) : [];
}

/** "Fila 4 · Email · «marta@»" */
export function errorPlace({ row, column, value }: ImportRowError): string {
  return joinWithDots(
    row == null ? t('adminImport.errorFile') : t('adminImport.errorRow', { row }),
    column,
    value && `«${value}»`,
  );
}

export function resultTexts(result: PlayerImportResult | null | undefined) {
  const failedCount = result?.rows_failed ?? 0;
  return {
    created: t('adminImport.resultOk', { count: result?.rows_ok ?? 0 }),
    failed: failedCount > 0 ? t('adminImport.resultFailed', { count: failedCount }) : null,
    emails: t('adminImport.resultEmails', { count: result?.emails_sent ?? 0 }),
  };
}
