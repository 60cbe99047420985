/*
 * Turns the outcome of a write into one dialog or none, depending on its options and on whether
 * its form has gone.
 */
import { elFullDeParticipacioSEnFaCarrec } from '@/api-client';
import { t } from '@/i18n';
import { errorMessage } from '@/lib/errorMessage';

import { crossAlert } from '../dialogs/alerts';
import { type AlertingMutationOptions, derive } from './writeOptions';

export function alertSuccess<Data, Variables>(
  { successAlert = false, lateSuccessAlert = false }: AlertingMutationOptions<Data, Variables>,
  data: Data,
  variables: Variables,
  isLate: boolean,
): void {
  // The choice comes before `derive`, so a late function that returns false shows nothing and does
  // not fall back to `successAlert`.
  const alert = derive((isLate && lateSuccessAlert) || successAlert, data, variables);
  if (alert) crossAlert(alert.title, alert.message, alert.buttons);
}

export function alertFailure<Data, Variables>(
  {
    errorAlert = {},
    lateErrorAlert = {},
    deferToParticipationSheet,
  }: AlertingMutationOptions<Data, Variables>,
  error: Error,
  variables: Variables,
  isLate: boolean,
): void {
  if (deferToParticipationSheet && elFullDeParticipacioSEnFaCarrec(error)) return;
  // Here `errorAlert` is derived first, so a function that returns false still gives way to the
  // late alert.
  const alert =
    derive(errorAlert, error, variables) || (isLate && derive(lateErrorAlert, error, variables));
  if (!alert) return;
  crossAlert(
    alert.title ?? t('common.error'),
    alert.message ?? errorMessage(error, alert),
    alert.buttons,
  );
}
