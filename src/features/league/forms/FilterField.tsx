import { t } from '@/i18n';
import { SelectField, type SelectFieldProps } from '@/ui';

/** A select that narrows a list. Its first choice, the empty value, lets everything through. */
export function FilterField<Value extends string>({
  options,
  ...select
}: SelectFieldProps<Value | ''>) {
  return (
    <SelectField<Value | ''>
      {...select}
      options={[{ value: '', label: t('common.all') }, ...options]}
    />
  );
}
