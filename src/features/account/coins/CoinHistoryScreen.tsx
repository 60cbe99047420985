import { t } from '@/i18n';
import { GestEnrereVoraEsquerra } from '@/shell/GestEnrereVoraEsquerra';
import { useObjectiuDeLaRuta } from '@/shell/highlight/useObjectiuDeLaRuta';
import { useIdParam, useTextParam } from '@/shell/routeParams';
import { routes } from '@/shell/routes';
import { useTornarEnrere } from '@/shell/useTornarEnrere';
import { ListCard, Screen } from '@/ui';

import { WalletMovements } from './WalletMovements';

export function CoinHistoryScreen() {
  const isChildScope = useTextParam('scope') === 'jugador';
  const linkedPlayerId = useIdParam('player_id');
  const pointedId = useObjectiuDeLaRuta('tx');
  const playerId = isChildScope ? linkedPlayerId : null;
  const isBroken = isChildScope && playerId === null;
  const goBack = useTornarEnrere(playerId === null ? routes.home : routes.players.file(playerId));

  return (
    <GestEnrereVoraEsquerra onTornarEnrere={goBack}>
      <Screen title={t('coins.historyTitle')} onBack={goBack} scroll={isBroken}>
        {isBroken ? (
          <ListCard emptyText={t('common.noData')} testID="coin-history-broken" />
        ) : (
          // The screen stays mounted between visits: the key keeps one wallet's page from another's.
          <WalletMovements key={playerId ?? 'own'} playerId={playerId} pointedId={pointedId} />
        )}
      </Screen>
    </GestEnrereVoraEsquerra>
  );
}
