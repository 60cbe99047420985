/*
 * Lists the player's guardians, each row leading to that user's admin screen.
 */
import { router } from 'expo-router';

import { type PlayerDetail, unwrapList } from '@/api-client';
import { t, tCode } from '@/i18n';
import { joinWithDots } from '@/lib/text';
import { routes } from '@/shell/routes';
import { Avatar, Badge, ListCard, ListRow, Section } from '@/ui';

export function HubGuardians({ guardians }: Pick<PlayerDetail, 'guardians'>) {
  const rows = unwrapList(guardians);
  // Without guardians the whole section goes, title included, rather than showing an empty card.
  if (rows.length === 0) return null;

  // Rows are keyed by the user id, or by `id` when that is null. The badge marks rows flagged
  // `is_primary`, and the line below joins relationship and email.
  return (
    <Section title={t('playerGuardians.title')}>
      <ListCard>
        {rows.map(({ id, user_id, full_name, is_primary, relationship_type, email }) => (
          <ListRow
            key={user_id ?? id}
            left={<Avatar size={36} name={full_name} />}
            title={full_name}
            badge={is_primary ? <Badge>PRINCIPAL</Badge> : null}
            sub={joinWithDots(tCode('relationship', relationship_type), email)}
            onPress={() => router.push(routes.admin.user(user_id))}
            testID={`player-guardian-${user_id}`}
          />
        ))}
      </ListCard>
    </Section>
  );
}
