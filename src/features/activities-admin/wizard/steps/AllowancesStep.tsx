/*
 * Lets the administrator say which activity types a plan covers and how many groups of each. The
 * allowances live in the wizard answers, not here: each change builds a new list and passes it to
 * `edit`, which then supplies the list for the next render.
 */
import { t } from '@/i18n';
import { optionsOf } from '@/lib/options';
import { Button, CrossPlatformSelect, Field, StepHeading } from '@/ui';

import { LimitInput } from '../../group-form/groupFields';
import { emptyAllowance } from '../drafts';
import type { StepProps } from '../useWizard';
import { DraftCards } from './DraftCards';

/**
 * The button adds a blank allowance even when earlier ones are unfinished. That does no harm to
 * moving on, since incomplete ones are skipped as long as one is complete and the numbers can be
 * read. The number is handed on as typed text.
 */
export function AllowancesStep({ answers: { allowances }, edit, lookups }: StepProps) {
  // Each prompt serves as both label and placeholder of its field.
  const typePrompt = t('admin.novaActivitat.allowanceTypePlaceholder');
  const maxPrompt = t('admin.novaActivitat.allowanceMaxPlaceholder');
  return (
    <>
      <StepHeading
        title={t('admin.novaActivitat.stepAllowances')}
        intro={t('admin.novaActivitat.allowancesNote')}
      />
      <DraftCards
        title="admin.novaActivitat.allowanceN"
        drafts={allowances}
        onChange={(changed) => edit({ allowances: changed })}
        renderFields={(allowance, editAllowance, index) => (
          <>
            <Field label={typePrompt}>
              <CrossPlatformSelect
                options={optionsOf(lookups.activityTypes)}
                placeholder={typePrompt}
                value={allowance.activityTypeId}
                onValueChange={(activityTypeId) => editAllowance({ activityTypeId })}
                testID={`allowance-type-${index}`}
              />
            </Field>
            <Field label={maxPrompt} last>
              <LimitInput
                placeholder={maxPrompt}
                value={allowance.maxSchedules}
                onChangeText={(maxSchedules) => editAllowance({ maxSchedules })}
                testID={`allowance-max-${index}`}
              />
            </Field>
          </>
        )}
      />
      <Button
        full
        variant="outline"
        icon="plus"
        onPress={() => edit({ allowances: [...allowances, emptyAllowance()] })}
      >
        {t('admin.novaActivitat.addAllowance')}
      </Button>
    </>
  );
}
