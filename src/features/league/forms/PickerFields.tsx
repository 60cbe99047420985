import { t } from '@/i18n';
import { Input, SelectField, type SelectFieldProps, SheetField } from '@/ui';

import type { Picker } from '../lookups/pickers';

type Props = Omit<SelectFieldProps<string>, 'options' | 'flex'> & {
  picker: Picker;
  searchTestID?: string;
};

/** A search box and the select that it narrows. A choice outlives a search that leaves it out. */
export function PickerFields({ picker, searchTestID, ...select }: Props) {
  return (
    <>
      <SheetField label={t('common.search')}>
        <Input
          value={picker.search}
          onChangeText={picker.onSearchChange}
          placeholder={t('common.search')}
          autoCapitalize="none"
          autoCorrect={false}
          testID={searchTestID}
        />
      </SheetField>
      <SelectField {...select} options={picker.options} />
    </>
  );
}
