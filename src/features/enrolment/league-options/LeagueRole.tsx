/*
 * Offers the two league roles as a pair of radio cards and warns when a chosen goalkeeper finds no
 * place left. The parent holds the role as one boolean, which both the marking of the cards and
 * the reported change are derived from.
 */
import { t } from '@/i18n';
import { Card, Notice, Row, Section, space, T, Text } from '@/ui';

import { type Capacity, placesOf } from './capacityRules';

const ROLES = [
  { id: 'field', emoji: '⚽', label: 'enroll.leagueRoleField' },
  { id: 'goalkeeper', emoji: '🧤', label: 'enroll.leagueRoleGoalkeeper' },
] as const;

type Props = {
  capacity: Capacity;
  isGoalkeeper: boolean;
  onChange: (isGoalkeeper: boolean) => void;
};

export function LeagueRole({ capacity, isGoalkeeper, onChange }: Props) {
  // Null while the capacity is unknown, and then no warning is given.
  const places = placesOf(capacity);

  // The warning only informs: both cards stay pressable when goalkeeper places run out.
  return (
    <Section title={t('enroll.leagueRoleTitle')}>
      <Row reflow align="stretch">
        {ROLES.map(({ id, emoji, label }) => {
          // Comparing the two booleans marks exactly one card: when isGoalkeeper is false, the
          // field card compares false with false and is the chosen one.
          const isChosen = isGoalkeeper === (id === 'goalkeeper');
          return (
            <Card
              key={id}
              flex
              row
              pad={space.md}
              role="radio"
              aria-checked={isChosen}
              testID={`enroll-league-role-${id}`}
              tint={isChosen ? T.tealSoft : T.surface}
              borderColor={isChosen ? T.teal : T.borderStrong}
              onPress={() => onChange(id === 'goalkeeper')}
            >
              <Text variant="strong" align="center" flex>{`${emoji} ${t(label)}`}</Text>
            </Card>
          );
        })}
      </Row>
      <Text variant="caption">{t('enroll.leagueRoleHelp')}</Text>
      {isGoalkeeper && places && places.goalkeepers.free <= 0 && (
        <Notice tone="warning" text={t('enroll.leagueGkFull')} testID="enroll-league-gk-full" />
      )}
    </Section>
  );
}
