/*
 * Shows whether the user has a saved card and offers the button that starts saving or changing
 * one. All state comes from `useCardSetup`, called once at the top and passed down, so the views
 * share one wait and one profile. The views only choose what to show; the button and the recheck
 * go back into the hook.
 */
import { ResultCard } from '@/features/enrolment';
import { t } from '@/i18n';
import { BackScreen } from '@/shell/back';
import { routes } from '@/shell/routes';
import { Button, Card, Column, IconBox, Notice, space, Text } from '@/ui';

import { cardLine, hasSavedCard } from './cardRules';
import { useCardSetup } from './useCardSetup';

type StateProps = { setup: ReturnType<typeof useCardSetup> };

export function PaymentMethodScreen() {
  const setup = useCardSetup();

  return (
    <BackScreen title={t('paymentMethod.title')} fallback={routes.account.home}>
      <CardState setup={setup} />
    </BackScreen>
  );
}

/**
 * The order matters: a saved card wins over a running wait. Someone who is replacing a card
 * therefore keeps seeing the old one until the record changes, and the waiting card appears only
 * when none is saved and a completed page is being confirmed.
 */
function CardState({ setup }: StateProps) {
  if (hasSavedCard(setup.me)) return <SavedCard setup={setup} />;
  if (!setup.isProcessing) return <NoCardYet setup={setup} />;
  return (
    <ResultCard
      outcome="waiting"
      title={t('paymentMethod.processingTitle')}
      text={t('paymentMethod.processingBody')}
      titleTestID="method-processing"
    />
  );
}

function SavedCard({ setup }: StateProps) {
  // The record may say that a card is saved without naming its brand or last digits. The line is
  // then null and the card is shown as saved without it.
  const card = cardLine(setup.me);

  return (
    <ResultCard
      outcome="success"
      title={t('paymentMethod.savedTitle')}
      detail={
        card ? (
          <Text variant="strong" align="center" testID="method-card">
            {card}
          </Text>
        ) : null
      }
      text={t('paymentMethod.savedBody')}
      titleTestID="method-saved"
    >
      <Button
        variant="outline"
        full
        loading={setup.isStarting}
        onPress={setup.startSetup}
        testID="change-method"
      >
        {t('paymentMethod.changeCta')}
      </Button>
    </ResultCard>
  );
}

/**
 * Covers the phases `watching`, `timedOut` and `abandoned`. The save button stays in all three, as
 * nothing proves that a card is coming. The polling hint and the warning with its recheck button
 * exclude each other, because a wait that has timed out no longer polls.
 */
function NoCardYet({ setup }: StateProps) {
  return (
    <Card pad={space.xxl} gap="xl">
      <Column align="center" gap="md">
        <IconBox icon="credit-card" size={64} round />
        <Text variant="title" role="heading" align="center">
          {t('paymentMethod.title')}
        </Text>
        <Text tone="secondary" align="center">
          {t('paymentMethod.body')}
        </Text>
      </Column>
      {setup.isUnconfirmed ? (
        <Notice tone="warning" text={t('paymentMethod.notConfirmed')} testID="method-expired" />
      ) : null}
      <Column>
        <Button full loading={setup.isStarting} onPress={setup.startSetup} testID="save-method">
          {t('paymentMethod.cta')}
        </Button>
        {setup.isUnconfirmed ? (
          <Button variant="outline" full onPress={setup.recheck} testID="method-recheck">
            {t('paymentMethod.recheck')}
          </Button>
        ) : null}
        {setup.isPolling ? (
          <Text variant="caption" align="center">
            {t('paymentMethod.pollingHint')}
          </Text>
        ) : null}
      </Column>
    </Card>
  );
}
