/*
 * Renders the school, plan, price and group choices of the import form, in the order in which they
 * depend on each other. The lists and the current selection come from the form object, and each
 * press goes back to it, so nothing is stored here. Plans vary with the school, and prices and
 * groups appear only when the chosen plan calls for them.
 */
import type { ReactElement } from 'react';

import { t, tCode } from '@/i18n';
import { timeRange } from '@/lib/dates';
import { formatEuros } from '@/lib/money';
import { ChoiceRow, LoadingState, Section, Text } from '@/ui';

import type { PlayerImport } from './usePlayerImport';

/** Where the players come from and what they are enrolled in. */
export function ImportChoiceSections({ form }: { form: PlayerImport }) {
  const { choices, plan } = form;
  // With a single price no section is shown, because choosing the plan has already taken its first
  // price.
  const prices = plan?.prices ?? [];

  // Plans can be compared by identity since `plan` was found in this same list. Groups are
  // checkboxes because several can be picked, and a group with an empty name is labelled with its
  // hours.
  return (
    <>
      <Choices
        title={t('adminImport.school')}
        loading={form.areSchoolsLoading}
        emptyText={t('adminImport.noSchools')}
      >
        {form.schools.map((school) => (
          <ChoiceRow
            key={school.id}
            label={school.name}
            selected={school.id === choices.schoolId}
            onPress={() => form.chooseSchool(school.id)}
          />
        ))}
      </Choices>
      <Choices
        title={t('adminImport.plan')}
        loading={form.arePlansLoading}
        emptyText={t('adminImport.noFreePlans')}
      >
        {form.plans.map((offered) => (
          <ChoiceRow
            key={offered.id}
            label={offered.name}
            selected={offered === plan}
            onPress={() => form.choosePlan(offered)}
          />
        ))}
      </Choices>
      {prices.length > 1 ? (
        <Section title={t('adminImport.price')}>
          {prices.map((price) => (
            <ChoiceRow
              key={price.id}
              label={price.code}
              sub={formatEuros(price.amount_cents)}
              selected={price.id === choices.priceId}
              onPress={() => form.choosePrice(price.id)}
            />
          ))}
        </Section>
      ) : null}
      {plan ? (
        <Choices
          title={t('adminImport.schedules')}
          loading={form.areGroupsLoading}
          emptyText={t('adminImport.noSchedules')}
        >
          {form.groups.map((group) => (
            <ChoiceRow
              key={group.id}
              kind="checkbox"
              label={group.name || timeRange(group.start_time, group.end_time)}
              sub={tCode('days.short', group.day_of_week, '')}
              selected={choices.groupIds.includes(group.id)}
              onPress={() => form.toggleGroup(group.id)}
              testID={`import-group-${group.id}`}
            />
          ))}
        </Choices>
      ) : null}
    </>
  );
}

type ChoicesProps = {
  title: string;
  loading: boolean;
  emptyText: string;
  /**
   * Has to be an array, as its length decides whether there is anything to show.
   */
  children: ReactElement[];
};

/**
 * One section for a list that may be loading or empty.
 */
function Choices({ title, loading, emptyText, children }: ChoicesProps) {
  // Used only when there are no rows, so rows already on display stay during a load. Loading comes
  // before the empty text, which would otherwise claim too soon that nothing is available.
  const nothing = loading ? <LoadingState compact /> : <Text variant="small">{emptyText}</Text>;
  return <Section title={title}>{children.length > 0 ? children : nothing}</Section>;
}
