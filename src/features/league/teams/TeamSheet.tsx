/*
 * Draws the form for a league team in a sheet: club, category, season, a name and the female
 * switch. It keeps no state of its own: a control shows its value from form and reports an edit
 * through change with that one field. The rest of the sheet's behaviour comes from the spread
 * editor.sheet.
 */
import { t } from '@/i18n';
import { CrudSheet, Input, SelectField, SheetField, type SheetForm, ToggleRow } from '@/ui';

import type { TeamLookups } from '../lookups/useTeamLookups';
import { TEAM_NAME_MAX, type TeamForm } from './teamRules';

type Props = {
  title: string;
  editor: Pick<SheetForm<TeamForm>, 'form' | 'change' | 'sheet'>;
  lookups: TeamLookups;
};

/**
 * Saving waits for club, category and season, because an unchosen id is '' and teamFormToPayload
 * would turn it into 0. The name may stay blank and is then sent as null. The sheet props are
 * spread first, so the title, saveDisabled and test ids written after them win over any of the
 * same name.
 */
export function TeamSheet({ title, editor: { form, change, sheet }, lookups }: Props) {
  return (
    <CrudSheet
      {...sheet}
      title={title}
      saveDisabled={!form.club_id || !form.category_id || !form.season_id}
      testID="league-team-sheet"
      saveTestID="league-team-save"
      errorTestID="league-team-save-error"
    >
      <SelectField
        label={t('league.teams.club')}
        value={form.club_id}
        onChange={(club_id) => change({ club_id })}
        options={lookups.clubs}
        testID="league-team-club"
      />
      <SelectField
        label={t('league.teams.category')}
        value={form.category_id}
        onChange={(category_id) => change({ category_id })}
        options={lookups.categories}
        testID="league-team-category"
      />
      <SelectField
        label={t('league.teams.season')}
        value={form.season_id}
        onChange={(season_id) => change({ season_id })}
        options={lookups.seasons}
        testID="league-team-season"
      />
      <SheetField label={t('league.teams.name')}>
        <Input
          value={form.name}
          onChangeText={(name) => change({ name })}
          maxLength={TEAM_NAME_MAX}
          testID="league-team-name"
        />
      </SheetField>
      <ToggleRow
        label={t('league.teams.female')}
        value={form.is_female}
        onChange={(is_female) => change({ is_female })}
        flush
        last
      />
    </CrudSheet>
  );
}
