/*
 * Lets the user pick the days to offer and send them. All state and actions come from the offer
 * object, so both send buttons and the list of candidates show the same selection.
 */
import { MAX_OPCIONS_RECUPERACIO } from '@/features/family-sessions';
import { t } from '@/i18n';
import { Badge, Button, EmptyState, LoadingState, Section } from '@/ui';

import { Dia } from './Dia';
import type { MakeUpOffer } from './useMakeUpOffer';

type Props = { offer: MakeUpOffer };

/** The list of days can be long, so there is a send button at each end of it. */
export function DaysStep({ offer }: Props) {
  // Shared by both buttons so that they are disabled, busy and counted alike. The count is of
  // selected children, not of chosen days.
  const send = {
    full: true,
    disabled: !offer.canSend,
    loading: offer.isBusy,
    onPress: offer.send,
    children: t('admin.cancelledRecovery.send', { count: offer.selection.length }),
  };

  return (
    <Section title={t('admin.cancelledRecovery.daysTitle', { max: MAX_OPCIONS_RECUPERACIO })}>
      <Button {...send} testID="cancelled-recovery-send-top" />
      <Candidates offer={offer} />
      <Button {...send} size="lg" testID="cancelled-recovery-send" />
      <Button variant="outline" full onPress={offer.closeDays}>
        {t('common.cancel')}
      </Button>
    </Section>
  );
}

function Candidates({ offer: { candidates, days } }: Props) {
  // Loading is tested first, since data is still undefined then and would pass for an empty list.
  if (candidates.isLoading) return <LoadingState compact />;
  if (!candidates.data?.length) {
    return <EmptyState compact text={t('admin.recoveryDetail.noCandidates')} />;
  }

  // The badge is left out only when same_activity is exactly true, so a day that lacks the flag is
  // marked as another service too.
  return candidates.data.map((day) => (
    <Dia
      key={day.id}
      day={day}
      chosen={days.ids.includes(day.id)}
      badge={day.same_activity === true ? null : <OtherServiceBadge dayId={day.id} />}
      onPress={() => days.toggle(day.id)}
      testID={`cancelled-recovery-day-${day.id}`}
    />
  ));
}

function OtherServiceBadge({ dayId }: { dayId: number }) {
  return (
    <Badge tone="warning" testID={`cancelled-recovery-other-${dayId}`}>
      {t('admin.cancelledRecovery.otherService')}
    </Badge>
  );
}
