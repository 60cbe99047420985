/*
 * Lets a visitor narrow the calendar by birth year, venue and weekday in a card that folds open.
 * The filters belong to the caller: each field shows its value from `filters` and sends back a
 * whole new object with one key replaced. Only the open state is kept here, so folding the card
 * unmounts the fields without losing what was typed.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { t } from '@/i18n';
import { WEEKDAYS } from '@/lib/dates';
import { optionsOf } from '@/lib/options';
import {
  Card,
  ChipChoice,
  ChipMultiChoice,
  Column,
  Icon,
  Input,
  Row,
  SheetField,
  space,
  Spacer,
  Tappable,
  Text,
} from '@/ui';

import type { SessionFilters } from './calendarRules';
import { weekdayLabel } from './weekdayLabel';

const BIRTH_YEAR_PROMPT = 'Any de naixement (ex. 2014)';
/**
 * Built once when the module loads, so the chips get the same array on each render.
 */
const WEEKDAY_OPTIONS = WEEKDAYS.map((value: number) => ({ value, label: weekdayLabel(value) }));

type Props = {
  filters: SessionFilters;
  onChange: (filters: SessionFilters) => void;
  venues: readonly { id: number; name: string }[];
  /**
   * The number of rows listed under the card: in the month and week views, those of the selected
   * day alone.
   */
  sessionCount: number;
};

export function FiltersCard({ filters, onChange, venues, sessionCount }: Props) {
  const [isOpen, setOpen] = useState(false);

  // Neither the number pad nor `maxLength` ensures a full year: "201" reaches `onChange` as typed,
  // and `filterParams` later leaves it out of the request. Clearing the venue sends null, which
  // stands for no venue filter.
  return (
    <Card pad={0}>
      <Tappable testID="toggle-filters" aria-expanded={isOpen} onPress={() => setOpen(!isOpen)}>
        <Row reflow padX="lg" padY="md">
          <Text variant="strong">{t('public.calendarScreen.filters')}</Text>
          <Icon name={isOpen ? 'chevron-up' : 'chevron-down'} />
          <Spacer />
          <Text variant="caption">
            {t('public.calendarScreen.sessionsCount', { count: sessionCount })}
          </Text>
        </Row>
      </Tappable>
      {isOpen ? (
        <Column gap="md" padX="lg" style={styles.panel}>
          <Input
            testID="filtre-any-naixement"
            aria-label={BIRTH_YEAR_PROMPT}
            placeholder={BIRTH_YEAR_PROMPT}
            keyboardType="number-pad"
            maxLength={4}
            value={filters.birthYear}
            onChangeText={(birthYear) => onChange({ ...filters, birthYear })}
          />
          <SheetField label={t('public.calendarScreen.seu')}>
            <ChipChoice
              size="sm"
              testIDPrefix="filtre-seu"
              options={optionsOf(venues)}
              value={filters.venueId}
              onChange={(venueId) => onChange({ ...filters, venueId })}
              onClear={() => onChange({ ...filters, venueId: null })}
            />
          </SheetField>
          <SheetField label={t('public.calendarScreen.dies')}>
            <ChipMultiChoice
              size="sm"
              spread
              testIDPrefix="filtre-dia"
              options={WEEKDAY_OPTIONS}
              values={filters.weekdays}
              onChange={(weekdays) => onChange({ ...filters, weekdays })}
            />
          </SheetField>
        </Column>
      ) : null}
    </Card>
  );
}

const styles = StyleSheet.create({
  panel: { paddingBottom: space.lg },
});
