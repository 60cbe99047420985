/*
 * Shows how a checkout ended once the family is back in the app. useCheckoutReturn supplies the
 * state and the ways onward, Return hands them to Outcome, and Outcome picks a card: cancelled,
 * still waiting, or confirmed. The cancel parameter is the key of the whole visit, so when it
 * changes the hook mounts afresh and no state of the earlier visit carries over.
 */
import { t } from '@/i18n';
import { useTextParam } from '@/shell/routeParams';
import { Button, Screen } from '@/ui';

import { ResultCard } from './ResultCard';
import { useCheckoutReturn } from './useCheckoutReturn';

/** Where a hosted payment page sends the family back to. */
export function CheckoutReturnScreen() {
  // A page that was cancelled may be paid after all, and that is another return.
  return <Return key={useTextParam('cancel')} />;
}

function Return() {
  const visit = useCheckoutReturn();

  return (
    <Screen title={t('checkoutReturn.title')} onBack={visit.goToPayments}>
      <Outcome {...visit} />
    </Screen>
  );
}

function Outcome({
  isCanceled,
  isConfirmed,
  isSlow,
  offersLeagueGroup,
  goToPayments,
  goToLeagueGroup,
}: ReturnType<typeof useCheckoutReturn>) {
  // The payments button steps back to an outline only beside the league group's button; while
  // waiting it stays primary, since a group is offered only once confirmed.
  const hasNextStep = isConfirmed && offersLeagueGroup;
  const paymentsButton = (
    <Button variant={hasNextStep ? 'outline' : 'primary'} full onPress={goToPayments}>
      {t('checkoutReturn.goToPayments')}
    </Button>
  );

  // Cancelled is tested first, so it wins over whatever the other flags say.
  if (isCanceled) {
    return (
      <ResultCard
        outcome="failure"
        title={t('checkoutReturn.canceledTitle')}
        titleTestID="checkout-canceled"
        text={t('checkoutReturn.canceledBody')}
      >
        {paymentsButton}
      </ResultCard>
    );
  }
  if (!isConfirmed) {
    return (
      <ResultCard
        outcome="waiting"
        title={t('checkoutReturn.processingTitle')}
        titleTestID="checkout-processing"
        text={t(isSlow ? 'checkoutReturn.slowHint' : 'checkoutReturn.processingBody')}
      >
        {paymentsButton}
      </ResultCard>
    );
  }
  return (
    <ResultCard
      outcome="success"
      title={t('checkoutReturn.confirmedTitle')}
      titleTestID="checkout-confirmed"
      text={t(hasNextStep ? 'checkoutReturn.leagueGroupBody' : 'checkoutReturn.confirmedBody')}
    >
      {hasNextStep && (
        <Button full testID="checkout-league-group" onPress={goToLeagueGroup}>
          {t('checkoutReturn.leagueGroupCta')}
        </Button>
      )}
      {paymentsButton}
    </ResultCard>
  );
}
