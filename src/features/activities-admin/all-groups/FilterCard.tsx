/*
 * Draws the filters for the list of groups as rows of chips. It holds no choice of its own: the
 * chosen values come in as props, and a press reports a filter's name and value to the parent,
 * which decides whether that sets or lifts it. The places, seasons, levels and coaches on offer
 * are fetched here, and a row stays hidden as long as it has no options.
 */
import { useQuery } from '@tanstack/react-query';

import type { ScheduleFilters } from '@/api-client';
import { t } from '@/i18n';
import { todayLocalISO } from '@/lib/dates';
import { optionsOf } from '@/lib/options';
import { adminStaffQuery } from '@/queries/adminPeople';
import { adminSeasonsQuery } from '@/queries/adminReference';
import { groupNivellsQuery, locationsQuery } from '@/queries/reference';
import { Card, Chip, ChipChoice, type ChipOption, Row, SheetField, Text } from '@/ui';

import { WeekdayChips } from '../group-form/groupFields';
import type { FilterName, FilterValue } from './allGroupsRules';

/**
 * The values are booleans, so a filter set to false is a real choice and differs from one that is
 * absent.
 */
const STATUSES = [
  { value: true, label: t('admin.common.active') },
  { value: false, label: t('admin.common.inactive') },
];

type FilterCardProps = {
  chosen: ScheduleFilters;
  resultCount: number;
  /**
   * Called on every press, also for the value already chosen; the card does not work out the new
   * filters itself.
   */
  onToggle: (name: FilterName, value: FilterValue) => void;
};

export function FilterCard({ chosen, resultCount, onToggle }: FilterCardProps) {
  const locations = optionsOf(useQuery(locationsQuery()).data);
  const seasons = optionsOf(useQuery(adminSeasonsQuery()).data);
  const levels = optionsOf(useQuery(groupNivellsQuery()).data);
  const { data: staff } = useQuery(adminStaffQuery());
  // Only staff marked inactive are left out; a member without the flag is still offered as a
  // coach.
  const coaches = optionsOf(staff?.filter((member) => member.is_active !== false));
  // Makes the pair of props that ties a row to one filter, to be spread into FilterRow. The
  // weekday and validity controls are wired by hand, as the first takes null for no choice and the
  // second is a single chip that sends today's date.
  const filter = (name: FilterName) => ({
    value: chosen[name],
    onChange: (value: FilterValue) => onToggle(name, value),
  });

  return (
    <Card gap="md">
      <Row reflow justify="between">
        <Text variant="heading">{t('admin.globalView.filters')}</Text>
        <Text variant="caption">{`${resultCount} ${t('admin.globalView.results')}`}</Text>
      </Row>
      <FilterRow label={t('admin.location')} options={locations} {...filter('location_id')} />
      <FilterRow label={t('admin.season')} options={seasons} {...filter('season_id')} />
      <FilterRow label={t('admin.globalView.nivell')} options={levels} {...filter('nivell_id')} />
      <SheetField label={t('admin.globalView.day')}>
        <WeekdayChips
          names="days.min"
          value={chosen.day_of_week ?? null}
          onChange={(day) => onToggle('day_of_week', day)}
        />
      </SheetField>
      <FilterRow label={t('admin.globalView.coach')} options={coaches} {...filter('coach_id')} />
      <FilterRow label={t('admin.globalView.status')} options={STATUSES} {...filter('is_active')} />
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
  label: string;
  options: ChipOption<FilterValue>[];
  value: FilterValue | undefined;
  onChange: (value: FilterValue) => void;
};

/**
 * Takes out the label and passes the rest straight to ChipChoice, so the props of a row must keep
 * the names that ChipChoice expects.
 */
function FilterRow({ label, ...choice }: FilterRowProps) {
  // The label goes too, so no heading stands over an empty row, be it during loading or when the
  // server has no records of that kind.
  if (choice.options.length === 0) return null;
  return (
    <SheetField label={label}>
      <ChipChoice size="sm" {...choice} />
    </SheetField>
  );
}
