import { t } from '@/i18n';
import { CrudSheet, NavRow, Notice, SelectField } from '@/ui';

import { useMarkFee } from './useEnrolmentFee';

/** The hub's row for recording the enrolment fee by hand, with the sheet that it opens. */
export function MarkFeeRow({ playerId }: { playerId: number }) {
  const { sheet, open, options, isSaving, save } = useMarkFee(playerId);

  return (
    <>
      <NavRow
        last
        featherIcon="award"
        label={t('adminMatricula.navLabel')}
        sub={t('adminMatricula.navSub')}
        onPress={open}
        testID="hub-matricula"
      />
      <CrudSheet
        compact
        open={sheet.isSheetOpen}
        onOpenChange={sheet.setIsSheetOpen}
        title={t('adminMatricula.navLabel')}
        saveLabel={t('adminMatricula.mark')}
        saveDisabled={sheet.form === null}
        saving={isSaving}
        onSave={save}
      >
        <Notice text={t('adminMatricula.hint')} />
        <SelectField
          label={t('adminMatricula.type')}
          value={sheet.form}
          onChange={sheet.setForm}
          options={options}
          placeholder={t('adminMatricula.typePlaceholder')}
          testID="matricula-type"
        />
      </CrudSheet>
    </>
  );
}
