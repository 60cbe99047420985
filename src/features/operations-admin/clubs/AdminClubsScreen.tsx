/*
 * Describes the league's clubs as a reference table and adds a badge picker to its edit sheet. The
 * shared table code handles the list, the sheet and the saving of name and colours from the
 * `CLUBS` description. The badge goes its own way through `useClubBadge`: picking or removing one
 * acts at once, without waiting for the form to be saved.
 */
import { adminClubsApi, type LeagueClub, type LeagueClubBody, queryKeys } from '@/api-client';
import { t } from '@/i18n';
import { ClubBadge, SheetField } from '@/ui';

import { textOf } from '../reference-tables/referenceForm';
import { type ReferenceTable, useReferenceTable } from '../reference-tables/referenceTable';
import { ReferenceTableView } from '../reference-tables/ReferenceTableView';
import { nameField, optionalText } from '../reference-tables/standardFields';
import { ClubBadgePicker } from './ClubBadgePicker';
import { useClubBadge } from './useClubBadge';

const CLUBS: ReferenceTable<LeagueClub, LeagueClubBody> = {
  queryKey: queryKeys.admin.clubs(),
  api: adminClubsApi,
  title: 'admin.clubs',
  count: 'admin.counts.clubs',
  createLabel: 'admin.clubCreate',
  sheetTitles: { create: 'admin.clubCreate', edit: 'common.edit' },
  testIDs: { title: 'admin-clubs-title', row: 'club' },
  row: ({ name, colors, badgePath }) => ({
    title: name,
    meta: colors,
    left: <ClubBadge name={name} colors={colors} badgePath={badgePath} size={28} />,
  }),
  fields: [
    { ...nameField('name', 'admin.clubsScreen.namePlaceholder'), label: 'admin.clubName' },
    optionalText('colors', 'admin.clubColors'),
  ],
};

/** The league's clubs. A club gets its badge once it exists, and is never deleted. */
export function AdminClubsScreen() {
  const crud = useReferenceTable(CLUBS);
  const { editingItem, form } = crud;
  // Follows the club open in the sheet; there is none while a new one is created.
  const badge = useClubBadge(editingItem);

  // The preview uses the name and colours as they are being typed. An emptied name falls back to
  // the saved one.
  return (
    <ReferenceTableView table={CLUBS} crud={crud}>
      {editingItem ? (
        <SheetField label={t('admin.clubBadge.label')}>
          <ClubBadgePicker
            name={textOf(form, 'name') || editingItem.name}
            colors={textOf(form, 'colors')}
            badgePath={badge.path}
            busy={badge.isBusy}
            error={badge.error}
            onPick={badge.upload}
            onRemove={badge.remove}
          />
        </SheetField>
      ) : null}
    </ReferenceTableView>
  );
}
