/*
 * Shows the facts around one evaluation: who made it, its date, the tier, the weakest item and the
 * notes. Everything is derived from the evaluation on each render, apart from the position, which
 * belongs to the player and is handed in. Pairs without a value are left out, while a missing
 * evaluator name becomes a dash.
 */
import { StyleSheet } from 'react-native';

import type { Evaluation } from '@/api-client';
import { t } from '@/i18n';
import { formatDate } from '@/lib/dates';
import { itemFluix } from '@/lib/evaluationItems';
import { tierBadge } from '@/lib/scoreTiers';
import { joinWithDots } from '@/lib/text';
import { Avatar, Card, Column, Divider, Row, Section, Text, useReflows } from '@/ui';

import { overallOf } from './statsRules';

type Props = { evaluation: Evaluation; position: string | undefined };

export function EvaluationDetails({ evaluation, position }: Props) {
  // Rounded before the tier is looked up, so that the badge fits the number printed beside it:
  // 79.6 is shown as 80 and gets the tier of 80.
  const mark = Math.round(overallOf(evaluation));
  // Can come back empty, and then the pair for what to improve is dropped.
  const weakest = itemFluix(evaluation);

  return (
    <Section title="Detalls" testID="stats-details">
      <Card gap="md">
        <Row gap="md">
          <Avatar name={evaluation.evaluator_name} size={36} />
          <Column flex gap="none">
            <Text variant="caption">{t('stats.evaluatedBy')}</Text>
            <Text variant="strong">{evaluation.evaluator_name ?? '—'}</Text>
          </Column>
        </Row>
        <Divider />
        <Row wrap gap="md" align="start">
          <KpiPair label={t('stats.evaluation')} value={formatDate(evaluation.evaluation_date)} />
          {position ? <KpiPair label="Posició" value={position} /> : null}
          <KpiPair label="Tier" value={`${tierBadge(mark).label} · ${mark} OVR`} />
          {weakest ? (
            <KpiPair
              label={t('stats.toImprove')}
              value={joinWithDots(weakest.label, weakest.value)}
            />
          ) : null}
        </Row>
        {evaluation.notes ? (
          <Column gap="xxs">
            <Text variant="label">Comentari</Text>
            <Text>{evaluation.notes}</Text>
          </Column>
        ) : null}
      </Card>
    </Section>
  );
}

/**
 * Takes half a line or a whole one, depending on whether the layout reflows.
 */
function KpiPair({ label, value }: { label: string; value: string }) {
  const stacks = useReflows();
  return (
    <Column gap="xxs" style={stacks ? styles.line : styles.pair}>
      <Text variant="label">{label}</Text>
      <Text variant="strong">{value}</Text>
    </Column>
  );
}

/**
 * Two pairs at 47% fill 94% of a line, and the rest makes room for the gap. At 50% each the gap
 * would push the second pair onto the next line.
 */
const styles = StyleSheet.create({
  line: { width: '100%' },
  pair: { width: '47%' },
});
