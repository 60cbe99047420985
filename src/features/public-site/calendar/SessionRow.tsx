/*
 * Draws one session as a card with its date, names, hours, place and a sign-up button. Pressing
 * the card opens the activity, while the button calls `onSignup` and works for sessions without an
 * activity too. A missing activity or place name shows as a dash.
 */
import { router } from 'expo-router';
import { memo } from 'react';
import { StyleSheet } from 'react-native';

import type { PublicSession } from '@/api-client';
import { t } from '@/i18n';
import { parseDate, timeRange, toLocalISO, weekdayOf } from '@/lib/dates';
import { routes } from '@/shell/routes';
import { Button, Card, ChevR, Column, Eyebrow, IconText, Row, Text } from '@/ui';

import { weekdayLabel } from './weekdayLabel';

type Props = { item: PublicSession; onSignup: () => void };

export const SessionRow = memo(function SessionRow({ item, onSignup }: Props) {
  const { id, activity, schedule_name, location } = item;
  // A constant of its own keeps the id narrowed to a defined value inside the arrow function
  // below.
  const activityId = activity?.id;
  // Undefined, not an empty function, when there is no activity: the same value then also hides
  // the chevron, so the row doesn't look as if it led somewhere.
  const openActivity = activityId
    ? () => router.push(routes.public.activity(activityId))
    : undefined;

  return (
    // A link and not a button: the browser allows no button inside another.
    <Card row gap="md" role="link" testID={`public-session-${id}`} onPress={openActivity}>
      <DateBlock date={parseDate(item.session_date)} />
      <Column flex gap="xs">
        <Text variant="heading">{activity?.name || '—'}</Text>
        {schedule_name && schedule_name !== activity?.name ? (
          <Text variant="small">{schedule_name}</Text>
        ) : null}
        <IconText icon="clock">{timeRange(item.start_time, item.end_time)}</IconText>
        <IconText icon="map-pin">{location?.name || '—'}</IconText>
        <Row padY="xs">
          <Button size="sm" variant="outline" testID={`signup-${id}`} onPress={onSignup}>
            {t('public.signupPrompt.cta')}
          </Button>
        </Row>
      </Column>
      {openActivity ? <ChevR /> : null}
    </Card>
  );
});

function DateBlock({ date }: { date: Date | null }) {
  // "2026-11-18" splits into day "18" and the caption "11/26". Without a date the three parts are
  // undefined and the texts stay empty.
  const [year, month, day] = date ? toLocalISO(date).split('-') : [];
  return (
    <Column gap="none" align="center" style={styles.date}>
      <Eyebrow tone="accent">{date && weekdayLabel(weekdayOf(date))}</Eyebrow>
      <Text variant="figure">{day}</Text>
      <Text variant="caption" tone="tertiary">
        {year && `${month}/${year.slice(-2)}`}
      </Text>
    </Column>
  );
}

/**
 * The minimum width keeps the block's room even when it has no date to show.
 */
const styles = StyleSheet.create({
  date: { minWidth: 44, alignSelf: 'flex-start' },
});
