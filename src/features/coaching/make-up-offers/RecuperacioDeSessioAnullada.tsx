/*
 * Fetches the recovery state of a cancelled session and lets the user go through two steps: tick
 * children, then pick days. The offer rules turn that state into rows and a default selection, and
 * useMakeUpOffer takes over from there. Its pickingDays flag decides whether the button that opens
 * the days or the days step itself is shown.
 */
import { useQuery } from '@tanstack/react-query';

import { MAX_OPCIONS_RECUPERACIO } from '@/features/family-sessions';
import { t } from '@/i18n';
import { formatDayDate } from '@/lib/dates';
import { cancelledSessionRecoveryQuery } from '@/queries/recoveries';
import { Button, Card, Column, Eyebrow, LoadingState, T, Text } from '@/ui';

import { ChildLine } from './ChildLine';
import { DaysStep } from './DaysStep';
import { esPotEnviar, offerListOf } from './offerRules';
import { useMakeUpOffer } from './useMakeUpOffer';

/** Where an administrator offers other days to the families of a cancelled session. */
export function RecuperacioDeSessioAnullada({ sessionId }: { sessionId: number }) {
  const { data: state } = useQuery(cancelledSessionRecoveryQuery(sessionId));
  // The empty object stands in until the data arrives, because useMakeUpOffer is a hook and must
  // run on every render, before the early returns below.
  const { rows, recoverable, defaultSelection } = offerListOf(state ?? {});
  const offer = useMakeUpOffer(sessionId, defaultSelection);

  if (!state) {
    return (
      <Card>
        <LoadingState compact />
      </Card>
    );
  }
  if (rows.length === 0) return null;

  // Row keys join the player id with the recovery flag, so a child listed both as a regular and as
  // recovering gets two distinct keys. Selection goes by player id alone, so two such rows would
  // be ticked together.
  return (
    <Card gap="md" borderColor={T.borderTeal} testID="cancelled-session-recovery">
      <Eyebrow tone="accent">{t('admin.cancelledRecovery.title')}</Eyebrow>
      <Text variant="small">
        {t('admin.cancelledRecovery.hint', {
          max: MAX_OPCIONS_RECUPERACIO,
          date: formatDayDate(state.window_until),
        })}
      </Text>
      <Column gap="none">
        {rows.map((child) => (
          <ChildLine
            key={`${child.player_id}-${Boolean(child.is_recovery)}`}
            child={child}
            sendable={esPotEnviar(child, recoverable)}
            selected={offer.selection.includes(child.player_id)}
            onToggle={() => offer.toggleChild(child.player_id)}
          />
        ))}
      </Column>
      {offer.pickingDays ? (
        <DaysStep offer={offer} />
      ) : (
        <Button
          full
          disabled={offer.selection.length === 0 || offer.isBusy}
          onPress={offer.openDays}
          testID="cancelled-recovery-pick-days"
        >
          {t('admin.cancelledRecovery.pickDays', { count: offer.selection.length })}
        </Button>
      )}
    </Card>
  );
}
