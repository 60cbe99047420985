/*
 * Shows one match of the calendar: the teams with the score between them, a line of details, and
 * the buttons to edit or delete it. It only reports presses; the list decides what they do. The
 * buttons stand outside the pressable area, so that using them does not open the match as well.
 */
import type { LeagueMatch } from '@/api-client';
import { ChevR, Column, Row, Tappable, Text } from '@/ui';

import { EditDeleteButtons } from '../EditDeleteButtons';
import { scoreLabel } from '../team-views/matchRules';
import { matchMetaLine } from './calendarRules';

type Props = {
  match: LeagueMatch;
  onOpen: () => void;
  onEdit: () => void;
  onDelete: () => void;
  isDeleting: boolean;
};

export function MatchRow({ match, onOpen, onEdit, onDelete, isDeleting }: Props) {
  // Adds the match id so that rows can be told apart: for match 12 the score is
  // `league-rounds-score-12`, and the buttons get `league-rounds-edit-12` and
  // `league-rounds-delete-12`.
  const testID = (part: string) => `league-rounds-${part}-${match.id}`;

  return (
    <Column padX="lg" padY="md" testID={testID('row')}>
      <Tappable onPress={onOpen} testID={testID('open')}>
        <Row padY="xxs">
          <Column flex gap="xxs">
            <Text
              variant="strong"
              tone={match.status === 'cancelled' ? 'tertiary' : 'primary'}
              numberOfLines={2}
            >
              {match.home_team_name}
              <Text tone="accent" testID={testID('score')}>{`  ${scoreLabel(match)}  `}</Text>
              {match.away_team_name}
            </Text>
            <Text variant="caption" numberOfLines={1} testID={testID('meta')}>
              {matchMetaLine(match)}
            </Text>
          </Column>
          <ChevR />
        </Row>
      </Tappable>
      <Row reflow>
        <EditDeleteButtons
          onEdit={onEdit}
          onDelete={onDelete}
          isDeleting={isDeleting}
          testIDOf={testID}
        />
      </Row>
    </Column>
  );
}
