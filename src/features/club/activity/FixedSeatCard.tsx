/*
 * Sells the fixed monthly seat of an activity, or leads to what has to come first. The card shows
 * the price, and `NextStep` picks one of four bodies: manage the seat already held, buy one,
 * report that membership could not be loaded, or join the club. Only `Purchase` can call `onBuy`.
 * The chosen day stays in its local state until the button is pressed, when `fixedSeatDay` turns
 * it into the value to send.
 */
import { router } from 'expo-router';
import { useState } from 'react';

import { unwrapList, type ClubActivity, type ClubPlusDay, type ClubPlusSeat } from '@/api-client';
import { t } from '@/i18n';
import { weekdayName } from '@/lib/dates';
import { formatEuros } from '@/lib/money';
import { joinFilled, joinWithDots } from '@/lib/text';
import { routes } from '@/shell/routes';
import { Button, Card, ChoiceRow, Column, Row, T, Text, useTextScale } from '@/ui';

import { isFull } from '../sessions/sessionTexts';
import { fixedSeatDay } from './activityRules';

type FixedSeatCardProps = {
  activity: ClubActivity;
  /**
   * Undefined when the child holds no fixed seat here, but also before the reservations have
   * loaded; `isBusy` is true in that second case and keeps the purchase blocked.
   */
  seat: ClubPlusSeat | undefined;
  isMember: boolean;
  /**
   * True when the memberships failed to load, in which case a false `isMember` proves nothing.
   */
  isMembershipUnknown: boolean;
  isBusy: boolean;
  /**
   * Gets undefined when the activity lists no days, or when its only day has no number.
   */
  onBuy: (dayOfWeek: number | undefined) => void;
};

export function FixedSeatCard(props: FixedSeatCardProps) {
  // Compared with null below, so a price of 0 is still shown and only a missing one is left out.
  const cents = props.activity.plus_plan?.price_cents;
  return (
    <Card tint={T.orangeSoft} gap="md" testID="plus-card">
      <Column gap="xs">
        <Row reflow>
          <Text variant="heading" role="heading" flex>
            {t('club.plus.title')}
          </Text>
          {cents == null ? null : (
            <Text variant="heading" tone="warning">
              {t('club.plus.pricePerMonth', { price: formatEuros(cents) })}
            </Text>
          )}
        </Row>
        <Text variant="small">{t('club.plus.subtitle')}</Text>
      </Column>
      <NextStep {...props} />
    </Card>
  );
}

/**
 * The order of the tests matters. A seat already held comes first, so that it is never offered for
 * sale again, whatever the membership.
 */
function NextStep({ seat, isMember, isMembershipUnknown, ...purchase }: FixedSeatCardProps) {
  if (seat) {
    return (
      <>
        <Text variant="strong" testID="plus-active">
          {t('club.plus.active')}
        </Text>
        <Button
          full
          variant="outline"
          onPress={() => router.push(routes.account.subscription(seat.subscription_id))}
          testID="manage-plus"
        >
          {t('club.plus.manage')}
        </Button>
      </>
    );
  }
  if (isMember) return <Purchase {...purchase} />;
  // This must come before the invitation to join, or a member whose data did not load would be
  // told to become one.
  if (isMembershipUnknown) return <Text>{t('common.loadError')}</Text>;
  return (
    <>
      <Text variant="small" tone="primary">
        {t('club.plus.needsBothNote')}
      </Text>
      <Button
        full
        variant="outline"
        onPress={() => router.push(routes.club.home)}
        testID="plus-join-first"
      >
        {t('club.joinCta')}
      </Button>
    </>
  );
}

function Purchase({
  activity,
  isBusy,
  onBuy,
}: Pick<FixedSeatCardProps, 'activity' | 'isBusy' | 'onBuy'>) {
  // Null means that nothing is chosen yet. Pressing a day without a number leaves it null, and
  // `isChosen` tests for null first so that such a day does not look selected from the start.
  const [chosenDay, setChosenDay] = useState<number | null>(null);
  const days = unwrapList(activity.plus_days);
  // With the single day 3 no question is shown and 3 is sent at once. With days 3 and 5 the button
  // stays disabled until one of them is chosen.
  const hasChoice = days.length > 1;

  return (
    <>
      {hasChoice ? (
        <Column role="radiogroup">
          <Text variant="small" tone="primary">
            {t('club.plus.chooseDay')}
          </Text>
          {days.map((day, index) => (
            <DayRow
              key={index}
              day={day}
              isChosen={chosenDay !== null && day.day_of_week === chosenDay}
              onPress={() => setChosenDay(day.day_of_week ?? null)}
            />
          ))}
        </Column>
      ) : null}
      <Button
        full
        variant="cta"
        disabled={isBusy || (hasChoice && chosenDay === null)}
        onPress={() => onBuy(fixedSeatDay(days, chosenDay))}
        testID="buy-plus"
      >
        {t('club.plus.buy')}
      </Button>
    </>
  );
}

/** The places wrap, so that the day and its hours keep to one line. */
const PLACES_WIDTH = 60;

type DayRowProps = { day: ClubPlusDay; isChosen: boolean; onPress: () => void };

function DayRow({ day, isChosen, onPress }: DayRowProps) {
  // The limit on the width grows with the text: at a scale of 1.5 the places get 90 instead of 60.
  const scale = useTextScale();
  const hours = joinFilled('–', [day.start_time, day.end_time]);
  // `isFull` decides both this text and whether the row can be pressed, so the two agree. Without
  // `free_slots` no text is shown.
  const places =
    day.free_slots == null ? null : (
      <Text variant="caption" align="right" style={{ maxWidth: PLACES_WIDTH * scale }}>
        {isFull(day) ? t('club.plus.dayFull') : t('club.plus.daySlots', { count: day.free_slots })}
      </Text>
    );

  return (
    <ChoiceRow
      label={joinWithDots(weekdayName(day.day_of_week), hours)}
      right={places}
      selected={isChosen}
      disabled={isFull(day)}
      onPress={onPress}
      testID={`plus-day-${day.day_of_week}`}
    />
  );
}
