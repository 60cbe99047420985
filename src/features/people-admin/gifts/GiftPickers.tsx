/*
 * Draws the choice held by useGiftChoice and keeps no state of its own. The whole choice object is
 * spread into the plan and group pickers, and a press goes back through its choosePlan,
 * chooseOption and toggleGroup. The new choice then decides which sections are drawn.
 */
import { priceLabel } from '@/features/enrolment';
import { t } from '@/i18n';
import { timeRange } from '@/lib/dates';
import { formatEuros } from '@/lib/money';
import { joinWithDots } from '@/lib/text';
import { ChoiceRow, ListCard, LoadingState, Section, Text } from '@/ui';

import type { GiftChoice } from './useGiftChoice';

/** Activity, option and groups: each list appears once the one above it has an answer. */
export function GiftPickers(choice: GiftChoice) {
  const { plan, options, price } = choice;

  // The options wait for a plan, whose name their labels need. The groups wait for needsGroups, so
  // an option that needs none goes without that section.
  return (
    <>
      <Section title={t('admin.grant.chooseActivity')}>
        <PlanPicker {...choice} />
      </Section>
      {plan ? (
        <Section title={t('admin.grant.chooseprice')}>
          <ListCard>
            {options.map(({ id, code, amount_cents }) => (
              <ChoiceRow
                key={id}
                label={priceLabel(code, plan.name)}
                right={<Text tone="secondary">{formatEuros(amount_cents)}</Text>}
                selected={id === price?.id}
                onPress={() => choice.chooseOption(id)}
                testID={`grant-price-${id}`}
              />
            ))}
          </ListCard>
        </Section>
      ) : null}
      {choice.needsGroups ? (
        <Section title={t('admin.grant.chooseGroups')}>
          <GroupPicker {...choice} />
        </Section>
      ) : null}
    </>
  );
}

/**
 * Loading is tested first, or an unfinished load could show the text meant for an empty list.
 */
function PlanPicker({ plans, noPlansText, plan, arePlansLoading, choosePlan }: GiftChoice) {
  if (arePlansLoading) return <LoadingState compact />;

  return (
    <ListCard emptyText={noPlansText}>
      {plans.map(({ id, name }) => (
        <ChoiceRow
          key={id}
          label={name}
          selected={id === plan?.id}
          onPress={() => choosePlan(id)}
          testID={`grant-plan-${id}`}
        />
      ))}
    </ListCard>
  );
}

/**
 * Takes several answers, unlike the two lists above it: a press toggles one id and leaves the
 * others to the choice.
 */
function GroupPicker({
  groups,
  noGroupsText,
  groupIds,
  areGroupsLoading,
  toggleGroup,
}: GiftChoice) {
  if (areGroupsLoading) return <LoadingState compact />;

  // A group without a name of its own goes by its activity's. The order of groupIds plays no part
  // here, only whether the id is among them.
  return (
    <ListCard emptyText={noGroupsText}>
      {groups.map(({ id, name, activity_name, start_time, end_time, location }) => (
        <ChoiceRow
          key={id}
          kind="checkbox"
          label={name ?? activity_name}
          sub={joinWithDots(timeRange(start_time, end_time), location)}
          selected={groupIds.includes(id)}
          onPress={() => toggleGroup(id)}
          testID={`grant-schedule-${id}`}
        />
      ))}
    </ListCard>
  );
}
