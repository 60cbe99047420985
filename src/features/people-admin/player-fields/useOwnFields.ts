/*
 * Joins the shared admin list and form logic to the rules for own fields, and adds the cap to what
 * it returns.
 */
import { adminPlayerCustomFieldsApi, queryKeys, serverErrorMessage } from '@/api-client';
import { useAdminCrud } from '@/ui';

import { capacityOf, EMPTY_FIELD_FORM, fieldBody, fieldForm, withSettledType } from './fieldRules';

export type OwnFields = ReturnType<typeof useOwnFields>;

export function useOwnFields() {
  const fields = useAdminCrud({
    queryKey: queryKeys.admin.playerCustomFields(),
    api: adminPlayerCustomFieldsApi,
    formInitial: EMPTY_FIELD_FORM,
    itemToForm: fieldForm,
    // The type is settled here as well as in the returned form, so the request cannot carry a type
    // that players' values have overtaken.
    formToPayload: (form, field) => fieldBody(withSettledType(form, field)),
    errorText: serverErrorMessage,
  });
  return {
    ...fields,
    form: withSettledType(fields.form, fields.editingItem),
    capacity: capacityOf(fields.meta),
  };
}
