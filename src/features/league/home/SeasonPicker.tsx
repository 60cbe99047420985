import { t } from '@/i18n';
import { lookupOptions } from '@/lib/options';
import { CrossPlatformSelect, Section, T } from '@/ui';

import type { LeagueHome } from './useLeagueHome';

/** A lone season is worth offering only as the way to a past team. */
export function SeasonPicker({ home }: { home: LeagueHome }) {
  if (home.seasons.length < (home.team ? 2 : 1)) return null;
  return (
    <Section title={t('league.season')} titleColor={T.teal}>
      <CrossPlatformSelect
        value={String(home.seasonId ?? '')}
        onValueChange={(id) => home.selectSeason(Number(id))}
        options={lookupOptions(home.seasons)}
        placeholder={t('league.season')}
        testID="league-season-select"
      />
    </Section>
  );
}
