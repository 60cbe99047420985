/*
 * The read-only sections drawn from the player record: health and kit, sports data, extra fields
 * and enrollments. Each one gets its rows from the profile rules or the grouping of enrollments
 * and draws them in a DataSection. The first three disappear when they have no rows, while the
 * enrollments section stays.
 */
import type { PlayerDetail, PlayerFieldLabelMap } from '@/api-client';
import { t } from '@/i18n';
import { formatDateDisplay } from '@/lib/dates';
import { Column, Text } from '@/ui';

import { DataRow, DataSection } from './DataSection';
import { groupEnrollments } from './groupEnrollments';
import { healthAndKitRows, ordenaCampsPropis, sportsRows } from './profileRules';

type Props = { player: PlayerDetail };

export function HealthAndKitSection({ player }: Props) {
  const rows = healthAndKitRows(player);
  if (rows.length === 0) return null;

  return (
    <DataSection title={t('profile.healthSection')} testID="section-health">
      {rows.map((row) => (
        <DataRow key={row.label} {...row} />
      ))}
    </DataSection>
  );
}

/**
 * Until the labels arrive the rows carry their default names, and a row may then be renamed or
 * disappear.
 */
export function SportsSection({ player, labels }: Props & { labels?: PlayerFieldLabelMap }) {
  const rows = sportsRows(player, labels);
  if (rows.length === 0) return null;

  // React does not hand key on as a prop, so it is taken out of the row and given by itself.
  return (
    <DataSection
      title={t('profile.sportsData')}
      footer={t('playerEdit.managedByAcademy')}
      testID="section-sports"
    >
      {rows.map(({ key, ...row }) => (
        <DataRow key={key} {...row} />
      ))}
    </DataSection>
  );
}

export function CustomFieldsSection({ player }: Props) {
  const fields = ordenaCampsPropis(player.custom_fields);
  if (fields.length === 0) return null;

  // Dates are the one type that is formatted; other values are shown as stored. The index serves
  // as key only for a field without an id.
  return (
    <DataSection title={t('profile.customFields')} testID="section-custom">
      {fields.map(({ field_id, label, type, value }, index) => (
        <DataRow
          key={field_id ?? index}
          label={label}
          value={type === 'date' ? formatDateDisplay(value) : value}
        />
      ))}
    </DataSection>
  );
}

export function EnrollmentsSection({ player }: Props) {
  const rows = groupEnrollments(player.enrollments);

  // No enrollments gives a single row without a value. The index is the key because two rows may
  // have the same title and details.
  return (
    <DataSection title={t('profile.enrollments')} testID="section-enrollments">
      {rows.length === 0 && <DataRow label={t('profile.enrollments')} value={null} />}
      {rows.map(({ title, meta }, index) => (
        <Column key={index} gap="xxs" padX="lg" padY="md">
          <Text variant="strong" numberOfLines={2}>
            {title}
          </Text>
          <Text variant="caption" numberOfLines={2}>
            {meta}
          </Text>
        </Column>
      ))}
    </DataSection>
  );
}
