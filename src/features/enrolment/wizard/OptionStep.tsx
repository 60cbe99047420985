/*
 * Lets the family choose one of a plan's main prices and, where the order offers them, the league
 * options. A press dispatches the price to the wizard, and the order that comes back marks the row
 * and decides what follows. The pay block appears here for a price that needs no groups; otherwise
 * payment is left to the groups step.
 */
import type { Plan, PlanPrice } from '@/api-client';
import { t, tCode } from '@/i18n';
import { formatEuros } from '@/lib/money';
import { ChoiceRow, Column, ListCard, Notice, Text, StepHeading } from '@/ui';

import { LeagueClubs } from '../league-options/LeagueClubs';
import { LeagueModes } from '../league-options/LeagueModes';
import { LeagueRole } from '../league-options/LeagueRole';
import { priceLabel } from '../prices/priceRules';
import { offersLeagueOptions } from './order';
import { PayBlock } from './PayBlock';
import { mainPrices, mayCarryMatricula, needsGroups } from './planRules';
import type { Wizard } from './useEnrollWizard';

export function OptionStep({ wizard, plan }: { wizard: Wizard; plan: Plan }) {
  // Without an order no row is marked, and neither the league options nor the pay block is drawn.
  const { order, dispatch } = wizard;

  return (
    <>
      <StepHeading title={t('enroll.step2')} />
      <ListCard>
        {mainPrices(plan).map((price) => (
          <PriceRow
            key={price.id}
            label={priceLabel(price.code, plan.name)}
            price={price}
            isChosen={price.id === order?.price.id}
            onPress={() => dispatch({ type: 'choosePrice', price })}
          />
        ))}
      </ListCard>
      {mayCarryMatricula(plan) && <Notice tone="neutral" text={t('enroll.matriculaNote')} />}
      {order && offersLeagueOptions(order) && <LeagueOptions wizard={wizard} />}
      {order && !needsGroups(order.price) && (
        <PayBlock wizard={wizard} order={order} noteTestID="enroll-trial-note-variant" />
      )}
    </>
  );
}

type PriceRowProps = { label: string; price: PlanPrice; isChosen: boolean; onPress: () => void };

function PriceRow({ label, price, isChosen, onPress }: PriceRowProps) {
  // `??` keeps a final price of 0, which `||` would discard. With 4500 cents and a final 4050, the
  // row strikes out the first and shows the second; with no final price the two are equal and
  // nothing is struck out.
  const finalCents = price.amount_cents_final ?? price.amount_cents;
  // Any interval other than `month` reads as a one-off payment.
  const period =
    price.billing_interval === 'month' ? t('enroll.perMonth') : ` · ${t('enroll.oneTime')}`;
  const includes = isChosen && tCode('enroll.priceIncludes', price.code, '');

  return (
    <ChoiceRow label={label} selected={isChosen} onPress={onPress}>
      <Column>
        <Text variant="small" testID={`price-${price.id}`}>
          {finalCents !== price.amount_cents && (
            <>
              <Text strike tone="tertiary">
                {formatEuros(price.amount_cents)}
              </Text>{' '}
            </>
          )}
          {formatEuros(finalCents) + period}
        </Text>
        {includes ? (
          <Text variant="caption" testID={`price-includes-${price.id}`}>
            {includes}
          </Text>
        ) : null}
      </Column>
    </ChoiceRow>
  );
}

/**
 * The clubs fall back to an empty list while `leagueClubs` is undefined, so the role and mode
 * choices do not have to wait for them.
 */
function LeagueOptions({ wizard }: { wizard: Wizard }) {
  const { state, dispatch, capacity, leagueClubs } = wizard;

  return (
    <>
      <LeagueRole
        capacity={capacity}
        isGoalkeeper={state.isGoalkeeper}
        onChange={(isGoalkeeper) => dispatch({ type: 'chooseRole', isGoalkeeper })}
      />
      <LeagueModes
        capacity={capacity}
        chosen={state.leagueMode}
        onChoose={(mode) => dispatch({ type: 'chooseLeagueMode', mode })}
      />
      <LeagueClubs
        clubs={leagueClubs?.data ?? []}
        season={leagueClubs?.meta}
        onOpenCompetition={() => wizard.setLeaguePageOpen(true)}
      />
    </>
  );
}
