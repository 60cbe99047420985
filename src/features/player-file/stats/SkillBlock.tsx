/*
 * Draws one group of skills: a heading with the mean mark, a radar, and a bar for each axis with
 * its change since the compared evaluation. The parent renders the block again on each frame of
 * the entrance, yet progress goes to the radar alone. The bars are memoised and get just an axis
 * and a colour, so they sit out those frames as long as the parent passes the same axis objects.
 */
import { memo } from 'react';
import { StyleSheet } from 'react-native';

import { t } from '@/i18n';
import type { ItemGroup, RadarAxis } from '@/lib/evaluationItems';
import { roundToTenth, signedDiff } from '@/lib/numbers';
import { Card, Column, Eyebrow, ProgressBar, Row, T, Text } from '@/ui';

import { meanMark } from '../charts/geometry';
import { RadarPentagon } from '../charts/RadarPentagon';

/**
 * Must have an entry for each item group, since the block reads it without a fallback.
 */
const GROUPS = {
  physical: { title: t('stats.physicalSkills'), short: t('stats.physicalShort'), color: T.teal },
  technical: {
    title: t('stats.technicalSkills'),
    short: t('stats.technicalShort'),
    color: '#F2C94C',
  },
};
/**
 * From this mark up a bar takes the colour of its group, and below it orange: 70 is in colour, 69
 * is orange.
 */
const STRONG_MARK = 70;

type Props = { group: ItemGroup; axes: RadarAxis[]; progress: number };

export function SkillBlock({ group, axes, progress }: Props) {
  const { title, short, color } = GROUPS[group];

  return (
    <Column gap="md" testID={`skills-${group}`}>
      <Row padX="xs">
        <Column flex gap="none">
          <Text variant="heading" role="heading" color={color}>
            {title}
          </Text>
          <Eyebrow>{short}</Eyebrow>
        </Column>
        <Text variant="display" color={color}>
          {Math.round(meanMark(axes))}
        </Text>
      </Row>
      <Card pad={0} style={styles.radar}>
        <Column align="center">
          <RadarPentagon axes={axes} size={220} progress={progress} testID={`radar-${group}`} />
        </Column>
      </Card>
      {axes.map((axis) => (
        <BarRow key={axis.itemId} axis={axis} color={color} />
      ))}
    </Column>
  );
}

/**
 * Adding progress, or an object or callback made anew in the parent's render, to these props would
 * undo the memo.
 */
const BarRow = memo(function BarRow({ axis, color }: { axis: RadarAxis; color: string }) {
  const { label, value, previousValue } = axis;
  // The loose comparison also catches undefined, for an axis with nothing to compare. Such an axis
  // gets 0, which hides the change, as does any difference under 1. A mark of 71 after 65 shows
  // +6.
  const difference = value === null || previousValue == null ? 0 : value - previousValue;
  // An unmarked skill gets an empty bar, while its number reads as a dash, so that it can be told
  // from a real 0.
  const mark = value ?? 0;

  return (
    <Column gap="xs" padX="xs" testID={`skill-${axis.itemId}`}>
      <Row>
        <Text flex>{label}</Text>
        {Math.abs(difference) >= 1 && (
          <Text variant="caption" weight={600} tone={difference > 0 ? 'success' : 'danger'}>
            {signedDiff(roundToTenth(difference))}
          </Text>
        )}
        <Text variant="strong">{value ?? '—'}</Text>
      </Row>
      <ProgressBar pct={mark} color={mark >= STRONG_MARK ? color : T.orange} label={label} />
    </Column>
  );
});

const styles = StyleSheet.create({
  // With ten axes the outer labels reach past the card.
  radar: { overflow: 'visible' },
});
