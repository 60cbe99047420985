/*
 * Renders the two selects with which a reader picks evaluation A and, if wanted, an evaluation B
 * to set against it. It holds no state: the chosen values and their setters come in with the
 * comparison, and the count text is ready made. Both selects draw on one list of options, but B's
 * is narrowed by whatever A holds.
 */
import type { Evaluation } from '@/api-client';
import { t } from '@/i18n';
import { Card, Column, CrossPlatformSelect, Row, Section, T, Text } from '@/ui';

import { evaluationOption } from './statsRules';
import type { Comparison } from './useComparison';

const LAVENDER = '#B091FF';

type Props = { scored: Evaluation[]; comparison: Comparison; count: string };

export function CompareBlock({ scored, comparison: { a, b, chooseA, chooseB }, count }: Props) {
  // Select A offers this whole list, B the list less A's value, so that an evaluation can't be
  // compared with itself.
  const options = scored.map(evaluationOption);
  // Heads B's options as the way to undo a comparison, and lends its label to B's placeholder.
  const none = { value: '', label: t('stats.compareNone') };

  return (
    <Section
      title={`${t('stats.evaluation')} · comparar`}
      titleColor={T.teal}
      action={<Text variant="caption">{count}</Text>}
    >
      <Card gap="md">
        <Column>
          <Text variant="label">{t('stats.evaluationA')}</Text>
          <CrossPlatformSelect
            value={a}
            onValueChange={chooseA}
            options={options}
            placeholder={t('stats.selectEvaluation')}
            testID="stats-eval-a"
          />
        </Column>
        <Column>
          <Row wrap gap="xs">
            <Text variant="label">{t('stats.evaluationB')}</Text>
            <Text variant="caption" color={LAVENDER}>
              · {t('stats.lavender')}
            </Text>
          </Row>
          <CrossPlatformSelect
            value={b}
            onValueChange={chooseB}
            options={[none, ...options.filter(({ value }) => value !== a)]}
            placeholder={none.label}
            testID="stats-eval-b"
          />
        </Column>
      </Card>
    </Section>
  );
}
