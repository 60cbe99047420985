/*
 * Draws the card that heads the statistics: the overall mark counting up, its tier, a summary of
 * the evaluation and, when there is one, the trend. The parent drives the count by passing a new
 * progress on each frame, and only the printed number depends on it. Colour and tier come from the
 * final mark, so they stand still from the first frame on.
 */
import { StyleSheet, View } from 'react-native';

import type { Evaluation } from '@/api-client';
import { t } from '@/i18n';
import { formatDate } from '@/lib/dates';
import { itemTop } from '@/lib/evaluationItems';
import { tierBadge } from '@/lib/scoreTiers';
import { joinWithDots } from '@/lib/text';
import {
  Badge,
  Card,
  Column,
  Divider,
  Eyebrow,
  radius,
  Row,
  space,
  T,
  Text,
  tierColor,
  withAlpha,
} from '@/ui';

import { Sparkline } from '../charts/Sparkline';
import { overallOf, type Trend } from './statsRules';

type Props = {
  evaluation: Evaluation;
  /** The short name of the child's position. */
  position: string | undefined;
  /**
   * Null when there are too few marks to compare, and the strip is then left out with its divider.
   */
  trend: Trend | null;
  /**
   * The share of the mark to print, with 1 for the full mark.
   */
  progress: number;
};

export function OverallCard({ evaluation, position, trend, progress }: Props) {
  // Kept unrounded for the count, which rounds only after multiplying. With 65.6, a progress of
  // 0.5 gives 32.8 and prints 33, and a progress of 1 prints 66, the same number as the rounded
  // mark below.
  const overall = overallOf(evaluation);
  const mark = Math.round(overall);
  // Taken from the final mark and not from the counted one, or the card would run through the
  // colours of the lower marks on its way up.
  const color = tierColor(mark);
  const tier = tierBadge(mark);

  return (
    <Card gap="md" borderColor={withAlpha(color, 0.35)} testID="stats-ovr-card">
      <Row reflow gap="lg">
        <Column gap="xs" align="center" style={styles.markColumn}>
          <Text
            variant="display"
            size={56}
            color={color}
            style={styles.mark}
            testID="stats-overall-score"
          >
            {Math.round(overall * progress)}
          </Text>
          <Eyebrow>{t('stats.overallAbbrev')}</Eyebrow>
          <View
            style={[styles.tier, { backgroundColor: tier.badgeColor }]}
            testID="stats-tier-badge"
          >
            <Eyebrow color={tier.textColor}>{tier.label}</Eyebrow>
          </View>
        </Column>
        <Summary evaluation={evaluation} position={position} />
      </Row>
      {trend ? <TrendStrip trend={trend} /> : null}
    </Card>
  );
}

/**
 * The column beside the mark. The warning badge appears unless the evaluation is explicitly
 * published, so a missing flag counts as unpublished too.
 */
function Summary({ evaluation, position }: Pick<Props, 'evaluation' | 'position'>) {
  // Without a best item the tinted box is not drawn at all, rather than left empty.
  const top = itemTop(evaluation);

  return (
    <Column flex gap="xs">
      <Row reflow>
        <Eyebrow>{t('stats.evaluation')}</Eyebrow>
        {position ? (
          <Badge uppercase testID="stats-position-chip">
            {position}
          </Badge>
        ) : null}
      </Row>
      <Text variant="title">{formatDate(evaluation.evaluation_date)}</Text>
      <Text variant="caption">
        {t('stats.evaluatedBy')}: {evaluation.evaluator_name ?? '—'}
      </Text>
      {evaluation.is_published !== true && (
        <Badge uppercase tone="warning">
          {t('stats.unpublished')}
        </Badge>
      )}
      {top ? (
        <Row style={styles.top} testID="stats-top-skill">
          <Eyebrow tone="accent">{t('stats.topSkill')}</Eyebrow>
          <Text variant="caption" tone="primary" weight={600} style={styles.topText}>
            {joinWithDots(top.label, top.value)}
          </Text>
        </Row>
      ) : null}
    </Column>
  );
}

/**
 * Knows two tones only: an unchanged mark, with the text 0.0, is not falling and so gets the
 * success tone.
 */
function TrendStrip({ trend }: { trend: Trend }) {
  return (
    <>
      <Divider />
      <Row testID="stats-trend">
        <Row flex wrap align="baseline">
          <Eyebrow>Tendència</Eyebrow>
          <Text variant="heading" tone={trend.isFalling ? 'danger' : 'success'}>
            {trend.text}
          </Text>
          <Text variant="caption">vs. anterior</Text>
        </Row>
        <Sparkline values={trend.values} color={T.teal} />
      </Row>
    </>
  );
}

const styles = StyleSheet.create({
  // Wide enough for any mark, so that nothing shifts while it counts up.
  markColumn: { minWidth: 96 },
  mark: { lineHeight: 60 },
  tier: { paddingHorizontal: space.md, paddingVertical: space.xs, borderRadius: radius.pill },
  top: {
    alignSelf: 'flex-start',
    maxWidth: '100%',
    marginTop: space.xs,
    paddingHorizontal: space.md,
    paddingVertical: space.xs,
    borderRadius: radius.md,
    backgroundColor: T.tealSoft,
  },
  topText: { flexShrink: 1 },
});
