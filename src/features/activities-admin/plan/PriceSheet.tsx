/*
 * Edits one price of a plan, new or stored, in a sheet. Each field reads its value from the
 * editor's form and reports a change of its own key, while the rules on what is valid come from
 * priceForm. EnrolmentFields works on the same editor, so its changes land in the same form and
 * count for the same save button.
 */
import type { AdminPlanPrice, EnrollmentMode, PriceAudience } from '@/api-client';
import { t, tCode } from '@/i18n';
import { readCents } from '@/lib/money';
import {
  CrossPlatformSelect,
  CrudSheet,
  Input,
  Notice,
  SelectField,
  SheetField,
  type SheetForm,
  Text,
  ToggleRow,
} from '@/ui';

import {
  canSavePrice,
  intervalLabel,
  opcionsDeGrups,
  type PriceForm,
  priceNeedsMaxSchedules,
} from './priceForm';

/**
 * The empty string is the one-off payment, which priceFormToPayload sends as null.
 */
const INTERVALS = ['month', ''] as const;
const MODES: EnrollmentMode[] = ['pick', 'all', 'none'];
/** A combined plan has no activity whose every group it could give. */
const COMBO_MODES: EnrollmentMode[] = ['pick', 'none'];
/**
 * The values are also the last part of the translation codes, so a new audience needs a text under
 * adminCatalog.prices.audience.
 */
const AUDIENCES: PriceAudience[] = ['all', 'member', 'non_member'];

type Props = { editor: SheetForm<PriceForm, AdminPlanPrice>; isCombo: boolean };

/**
 * With an item the sheet edits a stored price and warns about changing its amount; without one it
 * creates a price.
 */
export function PriceSheet({ editor, isCombo }: Props) {
  const { form, change, item } = editor;

  // The mark on the amount and the disabled button are separate checks. The mark depends on
  // readCents alone, whereas canSavePrice also refuses an empty code or a missing maximum. An
  // amount of "2,5" with code "1d" and mode pick is therefore unmarked, yet cannot be saved until
  // a maximum is chosen.
  return (
    <CrudSheet
      {...editor.sheet}
      title={t(item ? 'common.edit' : 'adminCatalog.prices.add')}
      saveDisabled={!canSavePrice(form)}
      errorTestID="price-save-error"
    >
      {item ? <Notice tone="warning" text={t('adminCatalog.prices.editAmountWarning')} /> : null}
      <SheetField label={t('adminCatalog.prices.code')}>
        <Input
          autoCapitalize="none"
          autoCorrect={false}
          placeholder={t('adminCatalog.prices.codePlaceholder')}
          value={form.code}
          onChangeText={(code) => change({ code })}
        />
      </SheetField>
      <SheetField label={t('adminCatalog.prices.amount')}>
        <Input
          keyboardType="decimal-pad"
          placeholder="0,00"
          invalid={readCents(form.amount_eur).kind === 'unreadable'}
          value={form.amount_eur}
          onChangeText={(amount) => change({ amount_eur: amount })}
        />
      </SheetField>
      <SelectField
        label={t('adminCatalog.prices.interval.label')}
        testID="price-interval"
        options={INTERVALS.map((value) => ({ value, label: intervalLabel(value) }))}
        value={form.billing_interval}
        onChange={(interval) => change({ billing_interval: interval })}
      />
      <EnrolmentFields editor={editor} isCombo={isCombo} />
      <ToggleRow
        flush
        last
        label={t('adminCatalog.prices.active')}
        sub={t('adminCatalog.prices.activeHint')}
        value={form.is_active}
        onChange={(on) => change({ is_active: on })}
      />
    </CrudSheet>
  );
}

/**
 * Mode and maximum depend on each other. An empty maximum may be saved with mode none; with pick
 * or all the hint appears and the save is held back. The hint is computed from the form on each
 * render, so changing either field can clear it.
 */
function EnrolmentFields({ editor: { form, change }, isCombo }: Props) {
  // The empty option comes before the counts because opcionsDeGrups starts at 1 and offers no way
  // to say "no maximum".
  return (
    <>
      <SelectField
        label={t('adminCatalog.prices.mode.label')}
        testID="price-mode"
        options={(isCombo ? COMBO_MODES : MODES).map((value) => ({
          value,
          label: tCode('adminCatalog.prices.mode', value),
        }))}
        value={form.enrollment_mode}
        onChange={(mode) => change({ enrollment_mode: mode })}
      />
      <SheetField label={t('adminCatalog.prices.maxSchedules')}>
        <CrossPlatformSelect
          testID="price-max-schedules"
          options={[
            { value: '', label: t('adminCatalog.prices.maxSchedulesNone') },
            ...opcionsDeGrups(form.max_schedules),
          ]}
          value={form.max_schedules}
          onValueChange={(max) => change({ max_schedules: max })}
        />
        {priceNeedsMaxSchedules(form) ? (
          <Text variant="caption" tone="danger" testID="price-max-schedules-hint">
            {t('adminCatalog.prices.maxSchedulesRequired')}
          </Text>
        ) : null}
      </SheetField>
      <SelectField
        label={t('adminCatalog.prices.audience.label')}
        testID="price-audience"
        options={AUDIENCES.map((value) => ({
          value,
          label: tCode('adminCatalog.prices.audience', value),
        }))}
        value={form.audience}
        onChange={(audience) => change({ audience })}
      />
    </>
  );
}
