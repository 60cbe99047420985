/*
 * Puts the account screen together: profile and billing, or the editor in their place, then the
 * coin wallet, phones, children, links, sign-out and a build line. The account query feeds the
 * cards and the phone list with its data, while the editor gets the whole query so that it can
 * follow its loading. Whether the editor is open is the only state kept here.
 */
import { useQuery } from '@tanstack/react-query';
import { router } from 'expo-router';
import { useState } from 'react';

import { t } from '@/i18n';
import { isFirstLoad } from '@/lib/loadState';
import { updateInfo } from '@/platform/updates';
import { myAccountQuery } from '@/queries/accounts';
import { myWalletQuery } from '@/queries/coins';
import { APP_VERSION } from '@/shell/appVersion';
import { routes } from '@/shell/routes';
import { Screen, Text } from '@/ui';

import { CoinWallet } from '../coins/CoinWallet';
import { ChildrenInCharge, PreferenceLinks, SignOut } from './accountLinks';
import { PhoneList } from './PhoneList';
import { BillingCard, ProfileCard } from './profileCards';
import { ProfileEditor } from './ProfileEditor';

/** Only the first load hides the screen: signing out stays within reach while a failed one repeats. */
function useMe() {
  // After a failed first load, `me` is undefined although the screen shows, so whatever receives
  // it must cope with that.
  const account = useQuery(myAccountQuery());
  return { account, me: account.data, isLoading: isFirstLoad(account) };
}

export function AccountScreen() {
  const { account, me, isLoading } = useMe();
  // The wallet does not hold the screen back: its card appears once the answer says that there is
  // one, and a failure merely leaves it out.
  const { data: wallet } = useQuery(myWalletQuery(0));
  // The editor is mounted anew at each opening, so a cancelled draft is gone the next time.
  const [isEditing, setEditing] = useState(false);
  const startEdit = () => setEditing(true);

  return (
    <Screen title={t('nav.account')} loading={isLoading} refreshable>
      {isEditing ? (
        <ProfileEditor account={account} onDone={() => setEditing(false)} />
      ) : (
        <>
          <ProfileCard me={me} onEdit={startEdit} />
          {me ? <BillingCard me={me} /> : null}
        </>
      )}
      {wallet?.data?.has_wallet ? (
        <CoinWallet
          balance={wallet.data.balance}
          total={wallet.meta?.total}
          emptyKey="coins.emptyAdult"
          onSeeMovements={() => router.push(routes.coins({ scope: 'meu' }))}
          testID="my-coin-wallet"
        />
      ) : null}
      <PhoneList me={me} />
      <ChildrenInCharge />
      <PreferenceLinks />
      <SignOut />
      <BuildLine />
    </Screen>
  );
}

/**
 * Tells which build is running. Without an update channel a dash stands in, and the last word is
 * 'embed' for the bundle shipped with the app or 'live' for a downloaded one.
 */
function BuildLine() {
  const { channel, isEmbedded } = updateInfo();
  return (
    <Text size={11} tone="tertiary" align="center">
      {`Tavmir Sports · v${APP_VERSION} · ${channel ?? '—'} · ${isEmbedded ? 'embed' : 'live'}`}
    </Text>
  );
}
