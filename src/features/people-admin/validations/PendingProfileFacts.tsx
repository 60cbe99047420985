/*
 * Lays out a pending player's details in two groups: name, dates and guardians, then personal and
 * health data. Gender and school cycle keep their place with a dash when missing, whereas the
 * facts below them disappear when they have no value, so a warning line shows only when there is
 * something to read.
 */
import type { PendingPlayer } from '@/api-client';
import { t, tCode, type TextKey } from '@/i18n';
import { formatDayDate, isoDay } from '@/lib/dates';
import { fullName, joinWithDots } from '@/lib/text';
import { Column, Text, type TextProps } from '@/ui';

/** What the family entered. */
export function PendingProfileFacts({ player }: { player: PendingPlayer }) {
  // If this comes out empty, the `&&` below drops its label too, so no label stands without a
  // date.
  const createdOn = formatDayDate(isoDay(player.created_at));
  // `||` also catches an empty text, which `??` would let through.
  const gender = `${t('admin.validacions.sexe')}: ${tCode('gender', player.gender) || '—'}`;
  const cycle = `${t('admin.validacions.cicle')}: ${player.school_cycle || '—'}`;

  return (
    <>
      <Column gap="xs">
        <Text variant="title">{fullName(player)}</Text>
        <Text variant="caption">
          {joinWithDots(
            formatDayDate(player.birth_date) || '—',
            createdOn && `${t('admin.validacions.creat')} ${createdOn}`,
          )}
        </Text>
        {player.guardians?.map(({ full_name, email, phone }, position) => (
          <Text key={position} variant="caption">
            {joinWithDots(full_name, email, phone)}
          </Text>
        ))}
      </Column>
      <Column gap="xs">
        <Text variant="label">{t('admin.validacions.dades')}</Text>
        <Text>{`${gender}   ·   ${cycle}`}</Text>
        {player.school_name ? <Text>{player.school_name}</Text> : null}
        <Fact
          label="admin.validacions.allergies"
          value={player.allergies}
          tone="warning"
          testID={`allergies-${player.id}`}
        />
        <Fact
          label="admin.validacions.observacions"
          value={player.important_notes}
          tone="warning"
          testID={`notes-${player.id}`}
        />
        <Fact label="admin.validacions.targeta" value={player.health_card_number} />
        <Fact label="admin.validacions.talla" value={player.kit_size} />
      </Column>
    </>
  );
}

/**
 * The rest of Text's props, such as `tone` and `testID`, pass straight through to the line.
 */
type FactProps = TextProps & { label: TextKey; value: string | null | undefined };

function Fact({ label, value, ...textProps }: FactProps) {
  // Null, undefined and the empty string all render nothing.
  return value ? <Text {...textProps}>{`${t(label)}: ${value}`}</Text> : null;
}
