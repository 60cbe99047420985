/*
 * Lists the league status of each child in the family, with the child on screen in bold.
 */
import { useQuery } from '@tanstack/react-query';

import { t } from '@/i18n';
import { familyLeagueGroupsQuery } from '@/queries/leagueEnrollment';
import { Card, Text } from '@/ui';

import { familyStatus } from './groupRules';

/** Where each sibling stands. An only child has nobody to be compared with. */
export function FamilyOverview({ childId }: { childId: number }) {
  // Defaults to an empty list, so nothing is drawn while the query loads; the card appears once
  // two or more rows arrive.
  const { data: rows = [] } = useQuery(familyLeagueGroupsQuery());
  if (rows.length < 2) return null;

  // childId only affects the emphasis: if no row matches, all names look alike.
  return (
    <Card gap="sm" testID="league-family-groups">
      <Text variant="label">{t('leagueGroup.familyTitle')}</Text>
      {rows.map((row) => (
        <Text key={row.player_id} variant="small" testID={`league-family-${row.player_id}`}>
          {'· '}
          {row.player_id === childId ? (
            <Text weight={700} tone="primary">
              {row.player_name}
            </Text>
          ) : (
            row.player_name
          )}
          {` — ${familyStatus(row)}`}
        </Text>
      ))}
    </Card>
  );
}
