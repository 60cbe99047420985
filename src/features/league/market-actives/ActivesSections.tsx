/*
 * Draws two sections for one market window: the people marked as active, with a team filter, an
 * unmark button on each row and the sheet for marking, and below them the teams short of the
 * minimum. Data and actions come from `useMarketActives`, while the `teams` prop supplies the
 * options and the names for team IDs. A mark or its removal refreshes both lists through the hook,
 * so the sections pass nothing to each other.
 */
import { t } from '@/i18n';
import { Button, Column, ListRow, Section, Text } from '@/ui';

import { FilterField } from '../forms/FilterField';
import { SectionWithButton } from '../SectionWithButton';
import { LoadedRows } from '../transfers/LoadedRows';
import type { SeasonTeams } from '../transfers/useSeasonTeams';
import { activeRowLabel, belowMinimumText } from './activeTexts';
import { MarkActiveSheet } from './MarkActiveSheet';
import { useMarketActives } from './useMarketActives';

/** Who may move in a window, and the teams that have not put enough people on the market. */
export function ActivesSections({ windowId, teams }: { windowId: number; teams: SeasonTeams }) {
  // One call serves both sections and the sheet, so the filter that narrows the list also
  // preselects the team when marking starts. It does not narrow the short teams, which are listed
  // for the whole window.
  const market = useMarketActives(windowId);

  // Both lists hand their whole query to `LoadedRows`, not just the rows, so that a failed load is
  // not taken for an empty list. In the second section an empty list is the good outcome.
  return (
    <>
      <SectionWithButton
        title={t('league.market.active')}
        button={{
          label: t('league.market.markActive'),
          onPress: market.startMarking,
          testID: 'market-active-add',
        }}
      >
        <FilterField
          label={t('league.standings.team')}
          value={market.teamFilter}
          onChange={market.setTeamFilter}
          options={teams.options}
          testID="market-active-team-filter"
        />
        <LoadedRows
          list={market.actives}
          emptyText={t('league.market.activeEmpty')}
          emptyTestID="market-actives-empty"
          renderRow={(mark) => (
            <ListRow
              key={mark.id}
              title={activeRowLabel(mark)}
              titleLines={1}
              sub={teams.nameOf(mark.team_id)}
              testID={`market-active-row-${mark.id}`}
              right={
                <Button
                  size="sm"
                  variant="dangerSoft"
                  disabled={market.isUnmarking(mark.id)}
                  onPress={() => market.unmark(mark.id)}
                  testID={`market-active-unmark-${mark.id}`}
                >
                  {t('league.market.unmarkActive')}
                </Button>
              }
            />
          )}
        />
        <MarkActiveSheet editor={market.marker} teams={teams.options} />
      </SectionWithButton>
      <Section title={t('league.market.belowMinimum')}>
        <LoadedRows
          list={market.belowMinimum}
          emptyText={t('league.market.belowMinimumNone')}
          emptyTestID="market-below-none"
          emptyIsAllClear
          renderRow={(row) => (
            <Column
              key={row.team_id}
              padX="lg"
              padY="md"
              testID={`market-below-row-${row.team_id}`}
            >
              <Text variant="small" tone="warning">
                {belowMinimumText(row, teams.nameOf)}
              </Text>
            </Column>
          )}
        />
      </Section>
    </>
  );
}
