/*
 * Shows how many league places are left for field players and goalkeepers, then the biggest group
 * that still fits. The numbers come from the capacity rules, and each kind is drawn as a bar or as
 * a plain line.
 */
import { t } from '@/i18n';
import { Card, Column, Text } from '@/ui';

import { BarraPlaces } from './BarraPlaces';
import { type Capacity, placesOf } from './capacityRules';

export function CapacityBox({ capacity }: { capacity: Capacity }) {
  const places = placesOf(capacity);
  // Null means the capacity is not known, so the box stays away rather than show zeros.
  if (!places) return null;

  const kinds = [
    {
      id: 'field',
      label: 'enroll.leagueCapacityFieldLabel',
      line: 'enroll.leagueCapacityField',
      ...places.field,
    },
    {
      id: 'gk',
      label: 'enroll.leagueCapacityGkLabel',
      line: 'enroll.leagueCapacityGk',
      ...places.goalkeepers,
    },
  ] as const;

  // The field total decides the form for both kinds. It is places per team times teams: 7 by 4
  // gives 28 and bars, while no teams gives 0 and lines that state only the free count.
  return (
    <Card gap="md" testID="enroll-league-capacity">
      <Text variant="heading">
        {t('enroll.leagueCapacityTitle', { category: places.category })}
      </Text>
      {kinds.map(({ id, label, line, free, total }) =>
        places.field.total > 0 ? (
          <BarraPlaces
            key={id}
            testID={`enroll-league-bar-${id}`}
            etiqueta={t(label)}
            lliures={free}
            total={total}
            resum={t('enroll.leagueCapacityLeft', { count: free, total })}
          />
        ) : (
          <Text key={id} testID={`enroll-league-capacity-${id}`}>
            {t(line, { count: free })}
          </Text>
        ),
      )}
      <Column>
        <Text variant="small" tone="primary">
          {t('enroll.leagueCapacityBiggest', { count: places.biggestGroup })}
        </Text>
        <Text variant="small">{t('enroll.leagueCapacityHere')}</Text>
        <Text variant="caption" tone="tertiary">
          {t('enroll.leagueCapacityReserved')}
        </Text>
      </Column>
    </Card>
  );
}
