import type { ReactNode } from 'react';

import type { ClubWaitlistEntry } from '@/api-client';
import { t } from '@/i18n';
import { Text } from '@/ui';

import { useCountdown } from './useCountdown';

type Props = {
  entry: ClubWaitlistEntry;
  /** Shown when the entry holds no offer, or its time has run out. */
  fallback?: ReactNode;
  testID: string;
};

/** A component of its own, so that each tick draws this line and nothing around it. */
export function OfferCountdown({ entry, fallback = null, testID }: Props) {
  const { label } = useCountdown(entry.status === 'offered' ? entry.offer_expires_at : null);
  if (!label) return fallback;
  return (
    <Text variant="small" weight={600} tone="accent" testID={testID}>
      {t('club.offer.expiresIn', { time: label })}
    </Text>
  );
}
