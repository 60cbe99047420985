/*
 * Frames the league home and picks its content: `TeamHome` when `useLeagueHome` yields a team,
 * `BrowseHome` otherwise. That hook is called once here and its result handed down, so both homes
 * work on the same choices. The edge gesture and the header's button share one way back.
 */
import { t } from '@/i18n';
import { useTornarEnrere } from '@/shell/back';
import { PlayerSwitcherTrigger } from '@/shell/family/PlayerSwitcherTrigger';
import { GestEnrereVoraEsquerra } from '@/shell/GestEnrereVoraEsquerra';
import { Screen } from '@/ui';

import { BrowseHome } from './BrowseHome';
import { TeamHome } from './TeamHome';
import { useLeagueHome } from './useLeagueHome';

export function LeagueScreen() {
  const home = useLeagueHome();
  const goBack = useTornarEnrere();

  return (
    <GestEnrereVoraEsquerra onTornarEnrere={goBack}>
      <Screen
        title={t('league.familyTitle')}
        subtitle={t(home.isFamily ? 'league.familySub' : 'league.staffSub')}
        onBack={goBack}
        rightSlot={<PlayerSwitcherTrigger />}
        loading={home.isLoading}
        loadingTestID="league-loading"
        refreshable
      >
        {home.team ? <TeamHome home={home} team={home.team} /> : <BrowseHome home={home} />}
      </Screen>
    </GestEnrereVoraEsquerra>
  );
}
