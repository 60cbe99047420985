/*
 * Turns three counts into a menu of links, one for each kind of work that has something waiting.
 * The order of the list is fixed and does not follow the size of the counts.
 */
import { router } from 'expo-router';

import { counted } from '@/lib/text';
import { routes } from '@/shell/routes';
import { LinkMenu } from '@/ui';

type Props = { profiles: number; unmarkedSessions: number; requests: number };

/** What waits for the administrator. With nothing waiting, nothing is drawn. */
export function PendingWork({ profiles, unmarkedSessions, requests }: Props) {
  // A count of zero puts false in the list in place of a link. With 0 profiles, 3 unmarked
  // sessions and 0 requests, the list is false, the attendance link, false.
  return (
    <LinkMenu
      title="Pendent d'acció"
      links={[
        profiles > 0 && {
          featherIcon: 'user-check',
          label: 'Perfils a validar',
          sub: `${counted(profiles, 'família espera', 'famílies esperen')} per poder inscriure`,
          onPress: () => router.push(routes.admin.validations),
        },
        unmarkedSessions > 0 && {
          featherIcon: 'clock',
          label: 'Marcar assistència',
          sub: `${counted(unmarkedSessions, 'sessió', 'sessions')} sense marcar`,
          onPress: () => router.push(routes.admin.today),
        },
        requests > 0 && {
          featherIcon: 'rotate-ccw',
          label: 'Recuperacions a validar',
          sub: counted(requests, 'sol·licitud', 'sol·licituds'),
          onPress: () => router.push(routes.admin.recoveries),
        },
      ]}
    />
  );
}
