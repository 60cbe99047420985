/*
 * Shows a visitor the club's activities with their times and prices, and below them the plans on
 * offer. Two queries feed it: only the one for activities holds back the screen, so slower plans
 * join later, and their section stays away while there are none. Each record is spread into a
 * card, which turns cents into text and leaves out the lines whose data is absent.
 */
import { useQuery } from '@tanstack/react-query';

import type { PublicClubActivity, PublicClubSchedule, PublicPlan } from '@/api-client';
import { t } from '@/i18n';
import { memberPriceLine, nonMemberPriceLine } from '@/lib/clubPrices';
import { weekdayAbbreviation } from '@/lib/dates';
import { formatEuros } from '@/lib/money';
import { joinFilled } from '@/lib/text';
import { publicClubActivitiesQuery, publicPlansQuery } from '@/queries/club';
import { BackScreen } from '@/shell/back';
import { routes } from '@/shell/routes';
import { Card, Column, Eyebrow, IconText, ListCard, Row, Section, T, Text } from '@/ui';

export function PublicClubScreen() {
  const activities = useQuery(publicClubActivitiesQuery());
  const plans = useQuery(publicPlansQuery());

  return (
    <BackScreen
      title={t('club.public.title')}
      fallback={routes.public.landing}
      loading={activities.isLoading}
      gap="xl"
    >
      <Section title={t('club.public.title')} titleColor={T.teal}>
        {activities.data?.length ? (
          activities.data.map((activity) => <ClubActivityCard key={activity.id} {...activity} />)
        ) : (
          <ListCard emptyText={t('club.noActivities')} />
        )}
      </Section>
      {plans.data?.length ? (
        <Section title={t('club.public.plans')} titleColor={T.teal}>
          {plans.data.map((plan) => (
            <PlanCard key={plan.id} {...plan} />
          ))}
        </Section>
      ) : null}
    </BackScreen>
  );
}

function scheduleLine({ day_of_week, start_time, end_time }: PublicClubSchedule): string {
  // Empty parts are dropped, so no stray space or dash is left: day 2 from 18:00 to 19:00 gives
  // "Dt 18:00–19:00", and without a day just "18:00–19:00".
  return joinFilled(' ', [
    weekdayAbbreviation(day_of_week),
    joinFilled('–', [start_time, end_time]),
  ]);
}

function ClubActivityCard({ id, name, activity_type, schedule, plus_plan }: PublicClubActivity) {
  // An amount of 4500 cents becomes "45,00 €", and a missing plan or price gives nothing to show.
  // The line below also needs a schedule, so an activity without one does not show its seat price.
  const seatPrice = formatEuros(plus_plan?.price_cents);

  return (
    <Card gap="sm" testID={`pub-activity-${id}`}>
      <Column gap="xxs">
        <Text variant="heading" weight={700}>
          {name}
        </Text>
        <Eyebrow>{activity_type?.label?.toUpperCase()}</Eyebrow>
      </Column>
      {schedule ? (
        <>
          <IconText icon="clock">{scheduleLine(schedule)}</IconText>
          <Row wrap justify="between">
            <Text variant="small" weight={600} tone="accent" testID={`pub-member-${id}`}>
              {memberPriceLine(schedule.member_price_cents)}
            </Text>
            <Text variant="small" testID={`pub-nonmember-${id}`}>
              {nonMemberPriceLine(schedule.non_member_price_cents)}
            </Text>
          </Row>
        </>
      ) : null}
      {schedule && seatPrice ? (
        <Text variant="small" weight={600} tone="warning">
          {`${t('club.plus.title')}: ${t('club.plus.pricePerMonth', { price: seatPrice })}`}
        </Text>
      ) : null}
    </Card>
  );
}

function PlanCard({ id, name, prices }: PublicPlan) {
  // Only the first price counts, so the order of the list matters: 15000 cents a year followed by
  // 1500 a month shows "150,00 €" with no interval. An empty list leaves the name alone.
  const price = prices?.[0];
  const amount = formatEuros(price?.amount_cents);

  return (
    <Card reflow row gap="md" testID={`pub-plan-${id}`}>
      <Text variant="strong" flex>
        {name}
      </Text>
      {amount ? (
        <Text variant="strong" tone="accent">
          {price?.billing_interval === 'month' ? `${amount}/mes` : amount}
        </Text>
      ) : null}
    </Card>
  );
}
