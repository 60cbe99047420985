import { adminPlayerCustomFieldsApi, queryKeys, serverErrorMessage } from '@/api-client';
import { useAdminCrud } from '@/ui';

import { capacityOf, EMPTY_FIELD_FORM, fieldBody, fieldForm } from './fieldRules';

export type OwnFields = ReturnType<typeof useOwnFields>;

export function useOwnFields() {
  const fields = useAdminCrud({
    queryKey: queryKeys.admin.playerCustomFields(),
    api: adminPlayerCustomFieldsApi,
    formInitial: EMPTY_FIELD_FORM,
    itemToForm: fieldForm,
    formToPayload: fieldBody,
    errorText: serverErrorMessage,
  });
  return { ...fields, capacity: capacityOf(fields.meta) };
}
