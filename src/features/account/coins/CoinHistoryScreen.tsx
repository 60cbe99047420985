/*
 * Shows the coin movements of one wallet, either the user's own or, with scope=jugador, that of
 * the player in the link. The chosen wallet also decides where going back leads: home or the
 * player's file. The movements are mounted only while the screen has focus.
 */
import { useIsFocused } from 'expo-router';

import { t } from '@/i18n';
import { useTornarEnrere } from '@/shell/back';
import { GestEnrereVoraEsquerra } from '@/shell/GestEnrereVoraEsquerra';
import { useObjectiuDeLaRuta } from '@/shell/highlight/useObjectiuDeLaRuta';
import { useIdParam, useTextParam } from '@/shell/routeParams';
import { routes } from '@/shell/routes';
import { ListCard, Screen } from '@/ui';

import { WalletMovements } from './WalletMovements';

export function CoinHistoryScreen() {
  const isChildScope = useTextParam('scope') === 'jugador';
  const linkedPlayerId = useIdParam('player_id');
  const pointedId = useObjectiuDeLaRuta('tx');
  const isVisiting = useIsFocused();
  const playerId = isChildScope ? linkedPlayerId : null;
  // A null playerId stands for the user's own wallet, so a child link without a usable id must
  // stop here, or it would show the wrong wallet.
  const isBroken = isChildScope && playerId === null;
  const goBack = useTornarEnrere(playerId === null ? routes.home : routes.players.file(playerId));

  return (
    <GestEnrereVoraEsquerra onTornarEnrere={goBack}>
      <Screen title={t('coins.historyTitle')} onBack={goBack} scroll={isBroken}>
        {isBroken ? <ListCard emptyText={t('common.noData')} testID="coin-history-broken" /> : null}
        {/* The screen stays mounted between visits, and each visit and wallet starts afresh. */}
        {isVisiting && !isBroken ? (
          <WalletMovements key={playerId ?? 'own'} playerId={playerId} pointedId={pointedId} />
        ) : null}
      </Screen>
    </GestEnrereVoraEsquerra>
  );
}
