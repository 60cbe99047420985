/*
 * Renders one titled group of skill rows, each with a dot, a label and a small number field. It
 * keeps no state: typed text goes up through onMark under the skill's name and returns as
 * row.text, from which the colour and the invalid flag are worked out on each render.
 */
import { t } from '@/i18n';
import { notaForaDeRang } from '@/lib/marks';
import { joinWithDots, nomesDigits } from '@/lib/text';
import { Dot, FixedRoom, Icon, Input, ListCard, Row, Section, T, Text, tierColor } from '@/ui';

import { parseSkill, type SkillRow } from './evaluationRules';

type OnMark = (name: string, text: string) => void;
type Props = { title: string; rows: readonly SkillRow[]; onMark: OnMark };

export function SkillBlock({ title, rows, onMark }: Props) {
  if (rows.length === 0) return null;
  return (
    <Section title={title}>
      <ListCard>
        {rows.map((row) => (
          <SkillField key={row.id} row={row} onMark={onMark} />
        ))}
      </ListCard>
    </Section>
  );
}

/**
 * The range test has to come first, because parseSkill clamps: 150 would otherwise be coloured as
 * a valid 100. A blank gives undefined, so the dot falls back to its border colour and the input
 * gets no colour of its own.
 */
function colorOf(text: string): string | undefined {
  if (notaForaDeRang(text)) return T.red;
  const mark = parseSkill(text);
  return mark === null ? undefined : tierColor(mark);
}

function SkillField({ row, onMark }: { row: SkillRow; onMark: OnMark }) {
  const { name, label, text, isInactive, isLocked } = row;
  const color = colorOf(text);

  return (
    <Row gap="md" padX="lg" padY="sm">
      <Dot color={color ?? T.borderStrong} />
      <Text flex italic={isInactive} tone={isInactive || isLocked ? 'tertiary' : 'primary'}>
        {joinWithDots(label, isInactive && t('stats.itemInactiveTag'))}
      </Text>
      {isLocked ? <Icon name="lock" size={12} tone="tertiary" /> : null}
      <FixedRoom>
        <Input
          width={68}
          align="center"
          keyboardType="number-pad"
          maxLength={3}
          placeholder="—"
          aria-label={label}
          color={color}
          invalid={notaForaDeRang(text)}
          editable={!isLocked}
          value={text}
          clean={nomesDigits}
          onChangeText={(typed) => onMark(name, typed)}
          testID={`evaluate-skill-${name}`}
        />
      </FixedRoom>
    </Row>
  );
}
