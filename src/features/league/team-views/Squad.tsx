/*
 * Lists the players of a squad, one row each with the name and the assignment type, and tints the
 * row of the selected player. Loading is checked before emptiness, and undefined rows count as an
 * empty list, so a load that ends without data shows the empty card.
 */
import type { SquadPlayer } from '@/api-client';
import { t } from '@/i18n';
import { EmptyCard, ListCard, Row, Text } from '@/ui';

import { assignmentTypeLabel } from '../labels';
import { SectionLoading } from './SectionLoading';
import { ViewRow } from './ViewRow';

type Props = {
  rows: readonly SquadPlayer[] | undefined;
  loading: boolean;
  selectedPlayerId: number | null;
};

export function Squad({ rows = [], loading, selectedPlayerId }: Props) {
  if (loading) return <SectionLoading />;
  if (rows.length === 0) {
    return (
      <EmptyCard icon="users" text={t('league.squadPublic.empty')} testID="league-squad-empty" />
    );
  }
  return (
    <ListCard testID="league-squad">
      {rows.map(({ player_id, player_name, assignment_type }) => {
        // Without a selected player no row is marked. With player 7 selected, the row of 7 is
        // marked and that of 8 is not.
        const isMine = selectedPlayerId !== null && player_id === selectedPlayerId;
        return (
          <ViewRow key={player_id} isMine={isMine} testID={`league-squad-row-${player_id}`}>
            <Row>
              <Text variant="strong" tone={isMine ? 'accent' : undefined} numberOfLines={1} flex>
                {player_name}
              </Text>
              <Text variant="caption">{assignmentTypeLabel(assignment_type)}</Text>
            </Row>
          </ViewRow>
        );
      })}
    </ListCard>
  );
}
