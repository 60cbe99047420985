/*
 * Draws the choices of category, position, gender, level and foot, which are held in `form` and
 * changed one key at a time through `change`. The options come from `sources`, except the feet,
 * which are fixed here. The chosen gender also decides whether the switch for the mixed category
 * is drawn.
 */
import type { DominantFoot } from '@/api-client';
import { t } from '@/i18n';
import { optionsOf } from '@/lib/options';
import { ChipChoice, type ChipOption, Field, ToggleRow } from '@/ui';

import type { ProfileChoices } from './profileForm';
import type { ProfileFieldsProps } from './useProfileForm';

const FEET: ChipOption<DominantFoot>[] = [
  { value: 'left', label: t('admin.footLeft') },
  { value: 'right', label: t('admin.footRight') },
  { value: 'both', label: t('admin.footBoth') },
];

/** What places a player in groups and teams. */
export function SportFields({ form, change, sources }: ProfileFieldsProps) {
  // `genders` can still be an empty list, since the form does not wait for it. The field then has
  // no chips until the list arrives.
  const { categories, positions, genders, nivells } = sources;
  // The form holds an id, so the code is looked up in the list. With no gender chosen nothing
  // matches and the switch stays hidden. Hiding it does not reset `league_mixed_authorised`, which
  // is still sent as it was.
  const isGirl = genders.some(({ id, code }) => id === form.gender_id && code === 'femeni');

  // Props for a choice that can be emptied: picking 3 for 'position_id' gives { position_id: 3 },
  // and clearing it gives null. `as const` keeps the size a literal type, which a spread would
  // otherwise widen to string.
  function optionalChoice(field: keyof ProfileChoices) {
    return {
      size: 'sm' as const,
      value: form[field],
      onChange: (id: number) => change({ [field]: id }),
      onClear: () => change({ [field]: null }),
    };
  }

  // `||` lets an empty short name fall back to the full one. Gender gets no `onClear`, so a chosen
  // one can be swapped but not emptied.
  return (
    <>
      <Field label={t('admin.category')}>
        <ChipChoice options={optionsOf(categories)} {...optionalChoice('category_id')} />
      </Field>
      <Field label={t('admin.position')}>
        <ChipChoice
          options={positions.map(({ id, name, short_name }) => ({
            value: id,
            label: short_name || name,
          }))}
          {...optionalChoice('position_id')}
        />
      </Field>
      <Field
        label="Gènere (opcional)"
        hint="Només cal per als grups que distingeixen sexe, com la Tavmir League. Si es deixa buit, el jugador veu totes les activitats."
      >
        <ChipChoice
          size="sm"
          options={optionsOf(genders.filter(({ code }) => code !== 'mixt'))}
          value={form.gender_id}
          onChange={(gender_id) => change({ gender_id })}
        />
      </Field>
      {isGirl ? (
        <Field
          label="Pot jugar a la categoria mixta (excepció)"
          hint="Per defecte, una nena amb edat de categoria femenina hi va dirigida. Activa-ho només si heu valorat el cas i l'autoritzeu a jugar amb el seu grup de nens."
        >
          <ToggleRow
            flush
            last
            label={
              form.league_mixed_authorised ? 'Autoritzada pel club' : 'Segueix la regla general'
            }
            value={form.league_mixed_authorised}
            onChange={(league_mixed_authorised) => change({ league_mixed_authorised })}
            testID="player-mixed-authorised"
          />
        </Field>
      ) : null}
      <Field
        label="Nivell (competitiu / formatiu)"
        hint="Marca el nivell del jugador per a poder filtrar activitats elegibles."
      >
        <ChipChoice options={optionsOf(nivells)} {...optionalChoice('nivell_id')} />
      </Field>
      <Field label={t('admin.dominantFoot')}>
        <ChipChoice
          size="sm"
          options={FEET}
          value={form.dominant_foot}
          onChange={(dominant_foot) => change({ dominant_foot })}
          onClear={() => change({ dominant_foot: null })}
        />
      </Field>
    </>
  );
}
