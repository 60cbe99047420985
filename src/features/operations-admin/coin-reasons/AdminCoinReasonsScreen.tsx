/*
 * Lists the coin reasons for administration, with a sheet to create or edit one. A single hook
 * object drives the rows, the create, edit and delete calls and, handed on whole, the form in the
 * sheet. The second line of a row and its lock follow the shared reason rules, while the amount
 * badge is worked out here.
 */
import type { CoinReason } from '@/api-client';
import { t } from '@/i18n';
import { signedDiff } from '@/lib/numbers';
import { useTornarEnrere } from '@/shell/back';
import { routes } from '@/shell/routes';
import { CrudRow, CrudScreen } from '@/ui';

import { isLocked, reasonMeta } from './reasonRules';
import { ReasonSheet } from './ReasonSheet';
import { useCoinReasons } from './useCoinReasons';

function amountBadge({ default_amount }: CoinReason): string | null {
  // The loose comparison leaves out null and undefined but not 0, which is a real amount and shows
  // as "0 TC".
  if (default_amount == null) return null;
  return t('coins.admin.reasonAmountBadge', { amount: signedDiff(default_amount) });
}

/** The causes that administration chooses from when it gives or takes coins. */
export function AdminCoinReasonsScreen() {
  const reasons = useCoinReasons();

  // useTornarEnrere is a hook called inside this JSX, so an early return must not be put before
  // it: the order of hooks would change between renders.
  return (
    <CrudScreen
      title={t('coins.admin.reasonsTitle')}
      titleTestID="coin-reasons-title"
      subtitle={t('coins.admin.reasonsSub')}
      createLabel={t('coins.admin.reasonNew')}
      onCreate={reasons.openCreate}
      onBack={useTornarEnrere(routes.admin.home)}
      loading={reasons.isLoading}
      empty={reasons.items.length === 0}
      emptyText={t('coins.admin.reasonsEmpty')}
      sheet={<ReasonSheet reasons={reasons} />}
    >
      {reasons.items.map((reason) => (
        <CrudRow
          key={reason.id}
          title={reason.label ?? ''}
          meta={reasonMeta(reason)}
          metaLines={2}
          badge={amountBadge(reason)}
          locked={isLocked(reason)}
          last={reason === reasons.items.at(-1)}
          onPress={() => reasons.openEdit(reason)}
          onDelete={() => reasons.remove(reason)}
          testID={`coin-reason-row-${reason.id}`}
          titleTestID={`coin-reason-label-${reason.id}`}
          badgeTestID={`coin-reason-amount-${reason.id}`}
        />
      ))}
    </CrudScreen>
  );
}
