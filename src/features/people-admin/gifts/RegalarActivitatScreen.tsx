/*
 * Joins the gift, the subscription discounts and the partial discount for one player on a single
 * screen. The picked offer and the typed reason are gathered into one context, which the three
 * operations share. A completed gift leads back through goBack, while the discounts leave the user
 * here.
 */
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';

import { t } from '@/i18n';
import { hasLoadFailed } from '@/lib/loadState';
import { adminPlayerSubscriptionsQuery } from '@/queries/subscriptions';
import { useTornarEnrere } from '@/shell/back';
import { useIdParam } from '@/shell/routeParams';
import { routes } from '@/shell/routes';
import { Button, Card, Input, Notice, Screen, Section, Text } from '@/ui';

import { MissingPlayer } from '../players/MissingPlayer';
import { ActiveDiscounts } from './ActiveDiscounts';
import { GiftPickers } from './GiftPickers';
import { PartialDiscountCard } from './PartialDiscountCard';
import { useGift, usePartialDiscount } from './useGiftActions';
import { useGiftChoice } from './useGiftChoice';

export function RegalarActivitatScreen() {
  const playerId = useIdParam();
  // Stops here without a valid id, so the component below and its hooks can count on a number.
  if (playerId === null) return <MissingPlayer title={t('admin.grant.title')} />;
  // The key remounts the component for another player, so a reason or choice made for one never
  // carries over to the next.
  return <GiftsAndDiscounts key={playerId} playerId={playerId} />;
}

function GiftsAndDiscounts({ playerId }: { playerId: number }) {
  const goBack = useTornarEnrere(routes.admin.players);
  const subscriptions = useQuery(adminPlayerSubscriptionsQuery(playerId));
  const [reason, setReason] = useState('');
  const choice = useGiftChoice(playerId);
  const { offer } = choice;
  // A reason of blanks only trims to an empty string and becomes undefined.
  const context = { playerId, offer, reason: reason.trim() || undefined };
  const { canGive, isGiving, give } = useGift(context, goBack);
  // Called even while its card is hidden, as a hook must be. The draft therefore survives a change
  // to an option that does not show the card.
  const partial = usePartialDiscount(context);

  // Only the choice holds back the screen. The subscriptions may arrive later and push down what
  // stands under them. The partial card needs an offer whose option has no billing interval.
  return (
    <Screen title={t('admin.grant.title')} onBack={goBack} loading={choice.isLoading} gap="xl">
      <Notice icon="gift" text={t('admin.grant.intro')} />
      <ActiveDiscounts
        subscriptions={subscriptions.data ?? []}
        loadFailed={hasLoadFailed(subscriptions)}
        context={context}
      />
      <GiftPickers {...choice} />
      <Section title={t('admin.grant.reason')}>
        <Card gap="md">
          <Text variant="small">{t('admin.grant.freeOnly')}</Text>
          <Input
            value={reason}
            onChangeText={setReason}
            aria-label={t('admin.grant.reason')}
            testID="grant-reason"
          />
        </Card>
      </Section>
      <Button
        full
        size="lg"
        icon="gift"
        disabled={!canGive}
        loading={isGiving}
        onPress={give}
        testID="grant-submit"
      >
        {t('admin.grant.submit')}
      </Button>
      {offer && !offer.price.billing_interval ? (
        <PartialDiscountCard offer={offer} {...partial} />
      ) : null}
    </Screen>
  );
}
