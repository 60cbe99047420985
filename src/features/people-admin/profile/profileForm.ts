import type { AdminPlayerChanges, DominantFoot, PlayerDetail } from '@/api-client';
import { type OptionalText, optionalTexts } from '@/features/player-file';

export type ProfileChoices = Record<
  'position_id' | 'category_id' | 'nivell_id' | 'gender_id',
  number | null
>;

export type AdminProfileForm = ProfileChoices &
  Record<OptionalText, string> & {
    dominant_foot: DominantFoot | null;
    league_mixed_authorised: boolean;
    /** By field id, only the academy's own fields that have been touched. */
    customEdits: Record<number, string>;
  };

export function formOf(player: PlayerDetail): AdminProfileForm {
  return {
    position_id: player.position?.id ?? null,
    category_id: player.category?.id ?? null,
    nivell_id: player.nivell?.id ?? null,
    gender_id: player.gender?.id ?? null,
    dominant_foot: player.dominant_foot || null,
    league_mixed_authorised: Boolean(player.league_mixed_authorised),
    ...optionalTexts((field) => player[field] ?? ''),
    customEdits: {},
  };
}

/** The whole profile is sent, changed or not. The academy's own fields travel apart. */
export function profileBody(form: AdminProfileForm): AdminPlayerChanges {
  const { customEdits: _customEdits, ...profile } = form;
  return { ...profile, ...optionalTexts((field) => form[field].trim() || null) };
}
