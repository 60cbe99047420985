/*
 * Lets the family pick groups, or whole weeks on a weekly plan, and then pay. A press dispatches a
 * toggle and the picks come back through the order, so the rows, the weekly total and the pay
 * block all follow the same order. No selection is kept here.
 */
import { t } from '@/i18n';
import { EmptyState, ListCard, LoadingState, Row, Text, StepHeading } from '@/ui';

import { AvisNivellNoEncaixa } from '../level/AvisNivellNoEncaixa';
import { GroupRow, WeekRow } from './groupRows';
import type { Order } from './order';
import { PayBlock, Total } from './PayBlock';
import { isWeeklyPlan } from './planRules';
import type { Wizard } from './useEnrollWizard';
import { groupLimit } from './wizardState';

type Props = { wizard: Wizard; order: Order };

/**
 * A weekly plan gets its own hint before any limit is read. For the others, a limit of 2 is named
 * in the hint, and a limit of 0 gives no hint at all.
 */
function pickHint({ plan, price }: Order): string | null {
  if (isWeeklyPlan(plan)) return t('enroll.pickWeeksHint');
  const max = groupLimit(price);
  return max > 0 ? t('enroll.pickHint', { max, count: max }) : null;
}

export function GroupsStep({ wizard, order }: Props) {
  const { rows, whatsapp } = wizard.groups;

  // The level notice needs an explicit false: a group whose match is null or undefined does not
  // raise it.
  return (
    <>
      <StepHeading title={t('enroll.step3')} intro={pickHint(order)} />
      <GroupList wizard={wizard} order={order} />
      {rows.some((group) => group.nivell_match === false) && (
        <AvisNivellNoEncaixa
          whatsapp={whatsapp}
          nomDelGrup={order.plan.name}
          testID="avis-nivell-wizard"
        />
      )}
      {isWeeklyPlan(order.plan) && (
        <Row justify="between" padX="xs" wrap>
          <Text tone="secondary">{t('enroll.weeksSelected', { count: order.weeks })}</Text>
          <Total order={order} testID="weeks-total" />
        </Row>
      )}
      <PayBlock wizard={wizard} order={order} noteTestID="enroll-trial-note" />
    </>
  );
}

function GroupList({ wizard: { groups, dispatch }, order: { plan, pickedIds } }: Props) {
  if (groups.isLoading) return <LoadingState compact />;
  if (groups.rows.length === 0) {
    return <EmptyState compact icon="calendar" text={t('enroll.noSchedules')} />;
  }

  // A week is marked when all its groups are picked: ids 4 and 5 with just 4 picked leave it
  // unmarked. A press hands over all of the week's ids in one action.
  return (
    <ListCard>
      {isWeeklyPlan(plan)
        ? groups.weeks.map((week) => (
            <WeekRow
              key={week.key}
              week={week}
              isPicked={week.scheduleIds.every((id) => pickedIds.includes(id))}
              onPress={() => dispatch({ type: 'toggleWeek', ids: week.scheduleIds })}
            />
          ))
        : groups.rows.map((group) => (
            <GroupRow
              key={group.id}
              group={group}
              isPicked={pickedIds.includes(group.id)}
              onPress={() => dispatch({ type: 'toggleGroup', id: group.id })}
            />
          ))}
    </ListCard>
  );
}
