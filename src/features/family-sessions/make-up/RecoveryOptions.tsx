/*
 * Draws the sessions offered in place of a missed one, and the card for those already settled.
 * Options come in as data and a choice goes out through a callback, so the booking itself and its
 * busy state belong to the caller. Which option counts as chosen is decided by isChosen.
 */
import type { RecoveryOption } from '@/api-client';
import { t } from '@/i18n';
import { formatDayDate } from '@/lib/dates';
import { groupNameOf } from '@/lib/sessionLabels';
import { joinFilled, joinWithDots } from '@/lib/text';
import { Badge, Card, ChevR, Column, IconBox, IconText, Row, Section, T, Text } from '@/ui';

import { isChosen } from './requestDetailRules';

type ProposedProps = {
  options: RecoveryOption[];
  isBusy: boolean;
  onChoose: (option: RecoveryOption) => void;
};

export function ProposedOptions({ options, isBusy, onChoose }: ProposedProps) {
  // The warning appears when no option is selectable, and also for an empty list, since some() is
  // false there. The options are still listed below it, each with its own reason.
  return (
    <Section title={t('recovery.detail.chooseSession')}>
      {options.some((option) => option.selectable) ? null : (
        <Text variant="small" tone="danger">
          {t('recovery.detail.allUnselectable')}
        </Text>
      )}
      {options.map((option) => (
        <OptionCard
          key={option.id}
          option={option}
          isBusy={isBusy}
          onPress={() => onChoose(option)}
        />
      ))}
    </Section>
  );
}

type OptionProps = { option: RecoveryOption; isBusy: boolean; onPress: () => void };

function OptionCard({ option, isBusy, onPress }: OptionProps) {
  const { session, selectable, already_booked: booked } = option;
  const chosen = isChosen(option);
  // A chosen option is never shown as unavailable, even if it is no longer selectable. With
  // selectable false and chosen false, the card is disabled and its badge says either that the day
  // is already booked or that it is too late.
  const disabled = !selectable && !chosen;
  const activityName = session?.activity_name;
  const groupName = groupNameOf(session?.schedule_name, activityName);

  // Being busy blocks the press but adds no badge and keeps the chevron, because it is temporary
  // and says nothing about the option.
  return (
    <Card
      row
      gap="md"
      disabled={disabled || isBusy}
      disabledOpacity={0.65}
      onPress={onPress}
      {...(chosen && { tint: T.tealSoft, borderColor: T.teal })}
      testID={`recovery-option-${option.id}`}
    >
      <Column flex gap="xs">
        <Text variant="heading">{formatDayDate(session?.session_date)}</Text>
        <Text variant="small">{joinFilled('–', [session?.start_time, session?.end_time])}</Text>
        {activityName ? <Text weight={500}>{activityName}</Text> : null}
        {groupName ? <Text variant="small">{groupName}</Text> : null}
        {session?.location_name ? (
          <IconText icon="map-pin">{session.location_name}</IconText>
        ) : null}
        {chosen ? <Badge icon="check">{t('recovery.detail.selectedTag')}</Badge> : null}
        {disabled ? (
          <Badge tone="danger" icon={booked ? 'calendar' : 'clock'}>
            {t(booked ? 'recovery.detail.alreadyBooked' : 'recovery.detail.tooLate')}
          </Badge>
        ) : null}
      </Column>
      {disabled ? null : <ChevR />}
    </Card>
  );
}

/**
 * Expects only the chosen options, since it does no filtering, and lists each with its date, start
 * time and place.
 */
export function ScheduledCard({ chosen }: { chosen: RecoveryOption[] }) {
  return (
    <Card gap="md" tint={T.tealSoft} borderColor={T.borderTeal}>
      <Row gap="md">
        <IconBox icon="check" round />
        <Text variant="heading" flex>
          {t('recovery.detail.scheduled')}
        </Text>
      </Row>
      {chosen.map(({ id, session }) => (
        <Column key={id} gap="xxs">
          <Text variant="strong">{formatDayDate(session?.session_date)}</Text>
          <Text variant="small">{joinWithDots(session?.start_time, session?.location_name)}</Text>
        </Column>
      ))}
    </Card>
  );
}
