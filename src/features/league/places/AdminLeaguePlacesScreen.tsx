/*
 * Shows administrators how much room each league category has left. One query supplies the rows,
 * and each becomes a card with free field and goalkeeper places, the biggest group that still
 * fits, and a chip per mode. Any of these values may be missing from a row: figures then read 0
 * and modes read closed, so a category with nothing but an id can still be drawn.
 */
import { useQuery } from '@tanstack/react-query';

import type { AdminLeagueCapacity } from '@/api-client';
import { blocMesGran } from '@/features/enrolment';
import { t } from '@/i18n';
import { adminLeagueCapacityQuery } from '@/queries/leagueEnrollment';
import { BackScreen } from '@/shell/back';
import { routes } from '@/shell/routes';
import { Card, Chip, EmptyState, Eyebrow, LoadingState, Notice, Row, Text } from '@/ui';

/** The mode that needs the most room comes first. */
const MODES = ['temporada', 'carrera', 'jugador'] as const;

export function AdminLeaguePlacesScreen() {
  const query = useQuery(adminLeagueCapacityQuery());
  // Until data arrives the list is empty, so the empty message also waits for loading to end;
  // otherwise it would flash first.
  const rows = query.data ?? [];

  return (
    <BackScreen
      title={t('leaguePlaces.title')}
      fallback={routes.admin.league.teams}
      gap="md"
      testID="admin-league-places"
    >
      <Notice tone="neutral" text={t('leaguePlaces.intro')} />
      {query.isLoading ? <LoadingState /> : null}
      {!query.isLoading && rows.length === 0 ? (
        <EmptyState icon="inbox" text={t('leaguePlaces.empty')} />
      ) : null}
      {rows.map((row) => (
        <CategoryCard key={row.category_id} row={row} />
      ))}
    </BackScreen>
  );
}

function CategoryCard({ row }: { row: AdminLeagueCapacity }) {
  // The figures and chips build their test ids on this one, which keeps them distinct between
  // categories.
  const testID = `league-places-${row.category_id}`;
  // Goalkeeper places open to individual enrolment only. They get their own line when there are
  // some: with a total of 3 and 2 of this sort, the card shows 3 and then mentions the 2.
  const onlyIndividual = row.free_goalkeepers?.nomes_individual ?? 0;

  return (
    <Card gap="sm" testID={testID}>
      <Eyebrow>{row.category_name}</Eyebrow>
      <Row gap="xl" wrap>
        <Figure value={row.free_field} label={t('leaguePlaces.field')} testID={`${testID}-field`} />
        <Figure
          value={row.free_goalkeepers?.total}
          label={t('leaguePlaces.goalkeepers')}
          testID={`${testID}-gk`}
        />
      </Row>
      <Text variant="small" weight={600} tone="accent">
        {t('leaguePlaces.biggestBlock', { count: blocMesGran(row) })}
      </Text>
      {onlyIndividual > 0 ? (
        <Text variant="caption">
          {t('leaguePlaces.gkOnlyIndividual', { count: onlyIndividual })}
        </Text>
      ) : null}
      <Row wrap>
        {MODES.map((mode) => {
          // The presence of an entry is what opens a mode; `null` and a missing key both mean
          // closed. An open mode without a maximum shows a dash in its place, so it is not
          // mistaken for a closed one.
          const open = row.modes?.[mode];
          return (
            <Chip key={mode} size="sm" active={Boolean(open)} testID={`${testID}-${mode}`}>
              {open
                ? t(`leaguePlaces.modeOpen.${mode}`, { max: open.max ?? '—' })
                : t(`leaguePlaces.modeClosed.${mode}`)}
            </Chip>
          );
        })}
      </Row>
    </Card>
  );
}

type FigureProps = { value: number | null | undefined; label: string; testID: string };

/**
 * Missing and `null` become 0, while a real 0 passes through unchanged.
 */
function Figure({ value, label, testID }: FigureProps) {
  return (
    <Row reflow align="baseline" gap="xs">
      <Text variant="display" testID={testID}>
        {value ?? 0}
      </Text>
      <Text variant="small">{label}</Text>
    </Row>
  );
}
