/*
 * Shows a child's next session with its countdown and lets the family declare whether the child
 * comes. "Will come" is sent at once, while "will not come" first opens the absence sheet. The
 * banner, the buttons and the offer of a make-up all follow from the attendance stored in the
 * session.
 */
import { router } from 'expo-router';

import type { Session } from '@/api-client';
import {
  DeclareButtons,
  declaredIntent,
  IntentBanner,
  rutaDeRecuperacio,
  useAbsenceSheet,
  useDeclareWillCome,
} from '@/features/family-sessions';
import { t } from '@/i18n';
import { nowLocal } from '@/lib/dates';
import { Badge, Button } from '@/ui';

import { NextSessionCard } from '../next-session/NextSessionCard';
import { formatCountdown } from './familyHomeRules';

/** A child's next session, where the family says whether the child will come. */
export function ChildNextSession({ session, playerId }: { session: Session; playerId: number }) {
  const willCome = useDeclareWillCome();
  const absence = useAbsenceSheet();

  const target = { sessionId: session.id, playerId };
  // Only an explicit false rules recovery out; a session that does not say counts as allowing it.
  const allowsRecovery = session.allows_recovery !== false;
  const intent = declaredIntent(session.my_attendance);
  // Here the rule is the stricter one: the offer needs a declared absence and an explicit true
  // from the server.
  const offersMakeUp = intent === 'no_will' && session.my_attendance?.recovery_eligible === true;

  return (
    <NextSessionCard
      session={session}
      title={t('home.nextSession')}
      aside={
        <Badge pill icon="clock">
          {formatCountdown(session.session_date, session.start_time, nowLocal())}
        </Badge>
      }
      banner={intent ? <IntentBanner intent={intent} /> : null}
    >
      <DeclareButtons
        intent={intent}
        loading={willCome.isPending}
        onWill={() => willCome.mutate(target)}
        onNoWill={() => absence.open({ ...target, allowsRecovery })}
      />
      {offersMakeUp ? (
        <Button
          full
          icon="rotate-ccw"
          onPress={() => router.push(rutaDeRecuperacio(playerId, session.id))}
        >
          {t('sessions.requestRecovery')}
        </Button>
      ) : null}
      {absence.sheet}
    </NextSessionCard>
  );
}
