/*
 * Draws one team's players as a small table of figures to fill in. A single list of columns
 * produces both the header and the cells, which keeps them in step. The drafts belong to the
 * parent: each edit goes up as a partial change, with the player's id added on the way.
 */
import { t } from '@/i18n';
import { formatDate } from '@/lib/dates';
import { joinWithDots } from '@/lib/text';
import {
  Column,
  EmptyCard,
  FIXED_ROOM_SCALE,
  FixedRoom,
  ListCard,
  Row,
  Section,
  Text,
  useTextScale,
} from '@/ui';

import { NumCell } from './NumCell';
import { EMPTY_DRAFT, type ResultRow, type StatDraft, type StatDrafts } from './resultRules';

/**
 * Each field must be a key of StatDraft, since it both reads the draft and names the change. The
 * literal types from "as const" let draft[field] and t(label) be checked. Three digits leave room
 * for minutes of 100 or more.
 */
const COLUMNS = [
  { field: 'goals', label: 'league.result.goals', maxLength: 2, width: 50 },
  { field: 'assists', label: 'league.result.assists', maxLength: 2, width: 62 },
  { field: 'minutes', label: 'league.result.minutes', maxLength: 3, width: 58 },
] as const;

type Props = {
  title: string | null | undefined;
  rows: ResultRow[];
  /**
   * Keyed by player id; a player without an entry is shown with EMPTY_DRAFT.
   */
  drafts: StatDrafts;
  onChange: (playerId: number, changes: Partial<StatDraft>) => void;
};

export function PlayerGroup({ title, rows, drafts, onChange }: Props) {
  // The header multiplies its widths by this scale itself, so a column of 50 is headed at 50 ×
  // scale, while the cells pass the plain 50 on to Input.
  const scale = useTextScale(FIXED_ROOM_SCALE);
  return (
    <Section title={title ?? ''}>
      {rows.length === 0 ? (
        <EmptyCard text={t('league.squad.empty')} />
      ) : (
        <FixedRoom>
          <ListCard>
            <Row padX="md" padY="sm" gap="xs" justify="end">
              {COLUMNS.map(({ field, label, width }) => (
                <Text
                  key={field}
                  size={10}
                  tone="secondary"
                  align="center"
                  numberOfLines={1}
                  style={{ width: width * scale }}
                >
                  {t(label)}
                </Text>
              ))}
            </Row>
            {rows.map((row) => (
              <PlayerStatRow
                key={row.player_id}
                row={row}
                draft={drafts[row.player_id] ?? EMPTY_DRAFT}
                onChange={(changes) => onChange(row.player_id, changes)}
              />
            ))}
          </ListCard>
        </FixedRoom>
      )}
    </Section>
  );
}

type RowProps = {
  row: ResultRow;
  draft: StatDraft;
  onChange: (changes: Partial<StatDraft>) => void;
};

/**
 * A released player keeps editable cells; is_live only changes the tone of the name and adds the
 * date of leaving.
 */
function PlayerStatRow({
  row: { player_id, player_name, is_live, released_at },
  draft,
  onChange,
}: RowProps) {
  // Side padding, gap and end alignment repeat those of the header row, and changing them in one
  // place alone would shift the cells from under their headings. Each cell's spoken label adds the
  // player's name, because the column title alone would sound the same on every row.
  return (
    <Row
      reflow="early"
      justify="end"
      padX="md"
      padY="sm"
      gap="xs"
      testID={`result-row-${player_id}`}
    >
      <Column flex gap="xxs">
        <Text variant="strong" size={13} tone={is_live ? 'primary' : 'tertiary'} numberOfLines={1}>
          {player_name}
        </Text>
        {is_live ? null : (
          <Text variant="caption" testID={`result-released-${player_id}`}>
            {t('league.staff.left', { date: formatDate(released_at) })}
          </Text>
        )}
      </Column>
      <Row gap="xs">
        {COLUMNS.map(({ field, label, ...cell }) => (
          <NumCell
            key={field}
            {...cell}
            label={joinWithDots(t(label), player_name)}
            value={draft[field]}
            onChange={(digits) => onChange({ [field]: digits })}
            testID={`result-${field}-${player_id}`}
          />
        ))}
      </Row>
    </Row>
  );
}
