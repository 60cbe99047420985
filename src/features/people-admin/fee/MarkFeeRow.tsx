/*
 * Puts a row on the hub that opens a sheet for choosing a fee type and marking it for the player.
 * useMarkFee holds the draft and supplies the options and the sheet's own props.
 */
import { t } from '@/i18n';
import { CrudSheet, NavRow, Notice, SelectField } from '@/ui';

import { useMarkFee } from './useEnrolmentFee';

/** The hub's row for recording the enrolment fee by hand, with the sheet that it opens. */
export function MarkFeeRow({ playerId }: { playerId: number }) {
  // A type has to be picked before anything can be marked, since saving is disabled while
  // form.type is null.
  const { sheet, form, change, open, options } = useMarkFee(playerId);

  // The title, label and saveDisabled stand after the spread, so they win over props of the same
  // name in sheet.
  return (
    <>
      <NavRow
        last
        featherIcon="award"
        label={t('adminMatricula.navLabel')}
        sub={t('adminMatricula.navSub')}
        onPress={() => open()}
        testID="hub-matricula"
      />
      <CrudSheet
        compact
        {...sheet}
        title={t('adminMatricula.navLabel')}
        saveLabel={t('adminMatricula.mark')}
        saveDisabled={form.type === null}
      >
        <Notice text={t('adminMatricula.hint')} />
        <SelectField
          label={t('adminMatricula.type')}
          value={form.type}
          onChange={(type) => change({ type })}
          options={options}
          placeholder={t('adminMatricula.typePlaceholder')}
          testID="matricula-type"
        />
      </CrudSheet>
    </>
  );
}
