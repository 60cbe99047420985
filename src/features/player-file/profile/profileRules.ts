/*
 * The rules that turn a player record into the texts and rows of the profile, with no drawing of
 * their own. The academy's labels may be absent, in which case fields keep their default names and
 * stay visible. The summary line and the sports rows share the same visibility check, so a hidden
 * field leaves both.
 */
import {
  unwrapList,
  type PlayerCustomField,
  type PlayerDetail,
  type PlayerFieldLabelMap,
} from '@/api-client';
import { t, tCode } from '@/i18n';
import { calculateAge } from '@/lib/ages';
import { joinWithDots } from '@/lib/text';

type Labels = PlayerFieldLabelMap | null | undefined;

/**
 * Only an explicit false hides a field; a key without an entry is shown.
 */
function campVisible(labels: Labels, key: string): boolean {
  return labels?.[key]?.visible ?? true;
}

function etiquetaDeCamp(labels: Labels, key: string, fallback: string): string {
  const label = labels?.[key]?.label;
  // A label of spaces falls back too, while a real one is returned as written.
  return label?.trim() ? label : fallback;
}

export function ordenaCampsPropis(fields: PlayerCustomField[] | undefined): PlayerCustomField[] {
  // Sorting works in place, so a copy is sorted and the record keeps its order. The id counts only
  // when the places are equal: (1, 8) and (1, 3) come out as 3, 8.
  return [...unwrapList(fields)].sort(
    (a, b) => a.sort_order - b.sort_order || a.field_id - b.field_id,
  );
}

/** Being staff is not enough: only a guardian who holds the right may edit from the file. */
export function canEditChild(player: PlayerDetail, userId: number | undefined): boolean {
  return unwrapList(player.guardians).some(
    (guardian) => guardian.user_id === userId && guardian.can_edit === true,
  );
}

export function ageText(player: PlayerDetail): string | null {
  const age = calculateAge(player.birth_date);
  // Compared with null because an age of 0 is a real age and must still be shown.
  return age === null ? null : `${age} ${t('profile.years')}`;
}

function footText(player: PlayerDetail): string {
  return tCode('dominantFoot', player.dominant_foot);
}

export function summaryLine(player: PlayerDetail, labels: Labels): string {
  return joinWithDots(
    ageText(player),
    campVisible(labels, 'position') && player.position?.name,
    campVisible(labels, 'dominant_foot') && footText(player),
  );
}

/** The rows that the academy may rename or hide. */
export function sportsRows(player: PlayerDetail, labels: Labels) {
  // The key links a row to its label entry, so it must match the name the academy's labels use.
  return [
    { key: 'category', label: t('profile.category'), value: player.category?.name },
    { key: 'position', label: t('profile.position'), value: player.position?.name },
    { key: 'dominant_foot', label: t('profile.dominantFoot'), value: footText(player) },
  ]
    .filter(({ key }) => campVisible(labels, key))
    .map((row) => ({ ...row, label: etiquetaDeCamp(labels, row.key, row.label) }));
}

export function healthAndKitRows(player: PlayerDetail) {
  // Null and empty values are dropped here, so an empty result tells the caller that there is
  // nothing to show.
  return [
    { label: t('profile.kitSize'), value: player.kit_size },
    { label: t('profile.healthCard'), value: player.health_card_number },
    { label: t('profile.allergies'), value: player.allergies, stacked: true },
    { label: t('profile.importantNotes'), value: player.important_notes, stacked: true },
  ].filter(({ value }) => value);
}
