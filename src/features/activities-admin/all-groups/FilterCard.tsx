import { useQuery } from '@tanstack/react-query';

import type { ScheduleFilters } from '@/api-client';
import { t, tCode } from '@/i18n';
import { todayLocalISO, WEEKDAYS } from '@/lib/dates';
import { adminStaffQuery } from '@/queries/adminPeople';
import { adminSeasonsQuery } from '@/queries/adminReference';
import { groupNivellsQuery, locationsQuery } from '@/queries/reference';
import { Card, Chip, ChipChoice, type ChipOption, Row, SheetField, Text } from '@/ui';

import type { FilterName, FilterValue } from './allGroupsRules';

type Filter = { name: FilterName; label: string; options: ChipOption<FilterValue>[] };

function useFilters(): Filter[] {
  const { data: locations = [] } = useQuery(locationsQuery());
  const { data: seasons = [] } = useQuery(adminSeasonsQuery());
  const { data: levels = [] } = useQuery(groupNivellsQuery());
  const { data: staff = [] } = useQuery(adminStaffQuery());

  return [
    {
      name: 'location_id',
      label: t('admin.location'),
      options: locations.map(({ id, name }) => ({ value: id, label: name })),
    },
    {
      name: 'season_id',
      label: t('admin.season'),
      options: seasons.map(({ id, name }) => ({ value: id, label: name })),
    },
    {
      name: 'nivell_id',
      label: t('admin.globalView.nivell'),
      options: levels.map(({ id, label }) => ({ value: id, label })),
    },
    {
      name: 'day_of_week',
      label: t('admin.globalView.day'),
      options: WEEKDAYS.map((day) => ({ value: day, label: tCode('days.min', day) })),
    },
    {
      name: 'coach_id',
      label: t('admin.globalView.coach'),
      options: staff
        .filter((member) => member.is_active !== false)
        .map(({ id, full_name }) => ({ value: id, label: full_name ?? '' })),
    },
    {
      name: 'is_active',
      label: t('admin.globalView.status'),
      options: [
        { value: true, label: t('admin.common.active') },
        { value: false, label: t('admin.common.inactive') },
      ],
    },
  ];
}

type FilterCardProps = {
  chosen: ScheduleFilters;
  resultCount: number;
  onToggle: (name: FilterName, value: FilterValue) => void;
};

export function FilterCard({ chosen, resultCount, onToggle }: FilterCardProps) {
  return (
    <Card gap="md">
      <Row justify="between">
        <Text variant="heading">{t('admin.globalView.filters')}</Text>
        <Text variant="caption">{`${resultCount} ${t('admin.globalView.results')}`}</Text>
      </Row>
      {useFilters().map((filter) => (
        <FilterRow
          key={filter.name}
          filter={filter}
          value={chosen[filter.name]}
          onToggle={(value) => onToggle(filter.name, value)}
        />
      ))}
      <SheetField label={t('admin.globalView.validity')}>
        <Row>
          <Chip
            size="sm"
            active={chosen.active_on !== undefined}
            onPress={() => onToggle('active_on', todayLocalISO())}
          >
            {t('admin.globalView.activeToday')}
          </Chip>
        </Row>
      </SheetField>
    </Card>
  );
}

type FilterRowProps = {
  filter: Filter;
  value: FilterValue | undefined;
  onToggle: (value: FilterValue) => void;
};

function FilterRow({ filter, value, onToggle }: FilterRowProps) {
  if (filter.options.length === 0) return null;
  return (
    <SheetField label={filter.label}>
      <ChipChoice size="sm" options={filter.options} value={value} onChange={onToggle} />
    </SheetField>
  );
}
