/*
 * Shows four figures under the name of the current month. `monthFigures` works them out from the
 * two lists, and `CELLS` sets their order, label and colour.
 */
import type { Session } from '@/api-client';
import { t } from '@/i18n';
import { nowLocal, todayLocalISO } from '@/lib/dates';
import { longMonthYear } from '@/lib/intl';
import { capitalize } from '@/lib/text';
import { Card, Column, Eyebrow, Row, T, Text } from '@/ui';

import { monthFigures } from './familyHomeRules';

/**
 * `as const` keeps each `figure` a literal, which lets it index the result of `monthFigures`; as a
 * plain string it would not type-check.
 */
const CELLS = [
  { figure: 'present', label: 'home.statPresents', color: T.sPresent },
  { figure: 'absent', label: 'home.statAbsents', color: T.sAbsent },
  { figure: 'justified', label: 'home.statJustified', color: T.sJustificada },
  { figure: 'upcoming', label: 'home.statUpcoming', color: T.sProxima },
] as const;

type Props = { sessions: readonly Session[]; upcoming: readonly Session[] };

export function MonthSummary({ sessions, upcoming }: Props) {
  // Recent sessions marked present, present and absent give 2, 1 and 0 justified. Only the
  // upcoming figure is narrowed to today's month here; the other three count the whole list they
  // are given.
  const figures = monthFigures(sessions, upcoming, todayLocalISO());

  return (
    <Card gap="md" testID="month-summary">
      <Row reflow justify="between">
        <Eyebrow>{t('home.thisMonth')}</Eyebrow>
        <Text variant="caption">{capitalize(longMonthYear(nowLocal()))}</Text>
      </Row>
      <Row reflow align="start">
        {CELLS.map(({ figure, label, color }) => (
          <Column key={figure} flex gap="xxs" align="center">
            <Text variant="figure" color={color}>
              {figures[figure]}
            </Text>
            <Text variant="caption">{t(label)}</Text>
          </Column>
        ))}
      </Row>
    </Card>
  );
}
