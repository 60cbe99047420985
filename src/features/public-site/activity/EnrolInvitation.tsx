/*
 * Invites the reader of a public activity to enrol, with a text and buttons that depend on whether
 * they are signed in. A signed-in user goes straight to the enrolment route of the screen's child.
 * A visitor is sent to sign in or register, and the activity is kept in the intent store in the
 * meantime.
 */
import { router } from 'expo-router';

import { useScreenChildId } from '@/shell/family/screenChild';
import { routes } from '@/shell/routes';
import { useAuthStore } from '@/store/auth.store';
import { useIntentStore } from '@/store/intent.store';
import { Button, Card, Column, T, Text } from '@/ui';

type Props = { activityId: number };

export function EnrolInvitation({ activityId }: Props) {
  const isAuthenticated = useAuthStore((state) => state.isAuthenticated);

  return (
    <Card gap="md" tint={T.tealSoft} borderColor={T.borderTeal}>
      <Column gap="xs">
        <Text variant="heading">Vols apuntar-t'hi?</Text>
        <Text variant="small">
          {isAuthenticated
            ? "Tria el grup i el dia des de la pantalla d'inscripció."
            : "Entra amb el teu compte o crea'n un: després tornaràs aquí per triar el grup."}
        </Text>
      </Column>
      {isAuthenticated ? (
        <EnrolButton activityId={activityId} />
      ) : (
        <AccountButtons activityId={activityId} />
      )}
    </Card>
  );
}

function EnrolButton({ activityId }: Props) {
  const childId = useScreenChildId();
  // With no child to enrol, as for a coach, the button leads home, since the enrolment route can't
  // be built without a child id.
  const target = childId ? routes.enroll(childId, { activity_id: activityId }) : routes.home;

  return (
    <Button full onPress={() => router.push(target)}>
      Inscriure's
    </Button>
  );
}

function AccountButtons({ activityId }: Props) {
  const setPendingActivity = useIntentStore((state) => state.setPendingActivity);

  /** Signing in picks the activity up again and opens the wizard with it. */
  function continueAt(route: string) {
    // The login and register routes carry no activity id, so the store is the one place that
    // remembers it; it is filled before the navigation starts.
    setPendingActivity(activityId);
    router.push(route);
  }

  return (
    <Column>
      <Button full testID="public-activity-login" onPress={() => continueAt(routes.login)}>
        Iniciar sessió
      </Button>
      <Button full variant="outline" onPress={() => continueAt(routes.register)}>
        Crear compte
      </Button>
    </Column>
  );
}
