/*
 * Shows a user as a person card with a coloured badge for each role.
 */
import type { AdminUser, TavmirRole } from '@/api-client';
import { tCode } from '@/i18n';
import { Badge, Row, T } from '@/ui';

import { PersonCard } from './PersonCard';

/**
 * A role that is not in the map gets an undefined colour, which leaves its badge with the neutral
 * tone alone.
 */
const ROLE_COLORS = new Map<TavmirRole, string>([
  ['admin', T.red],
  ['coach', T.sProxima],
  ['guardian', T.teal],
]);

type UserCardProps = { user: AdminUser; onPress?: () => void; testID?: string };

/**
 * `onPress` and `testID` pass straight through to the card.
 */
export function UserCard({ user, ...card }: UserCardProps) {
  return (
    <PersonCard
      {...card}
      person={user}
      nameTestID={`user-name-${user.id}`}
      emailTestID={`user-email-${user.id}`}
    >
      <Row wrap gap="xs" testID={`user-roles-${user.id}`}>
        {user.roles?.map((role) => (
          <Badge key={role} tone="neutral" color={ROLE_COLORS.get(role)}>
            {tCode('roles', role)}
          </Badge>
        ))}
      </Row>
    </PersonCard>
  );
}
