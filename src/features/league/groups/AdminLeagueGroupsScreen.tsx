/*
 * Shows an administrator the season's groups and the players who are in none, all from a single
 * query. `GroupCard` draws a group with its code and members, `UnassignedCard` draws the rest, and
 * both list people through `PlayerLine`. The screen only reads: it sends no change, and the
 * wording of modes and states comes from `groupTexts`.
 */
import { useQuery } from '@tanstack/react-query';
import { StyleSheet } from 'react-native';

import type { LeagueGroupDetail, UngroupedPlayer } from '@/api-client';
import { t } from '@/i18n';
import { formatDate } from '@/lib/dates';
import { hasLoadFailed } from '@/lib/loadState';
import { adminLeagueGroupsQuery } from '@/queries/leagueEnrollment';
import { BackScreen } from '@/shell/back';
import { routes } from '@/shell/routes';
import { Card, Chip, Column, Divider, EmptyCard, Row, Section, Text } from '@/ui';

import { groupModeLine, groupStateLine } from './groupTexts';

export function AdminLeagueGroupsScreen() {
  const overview = useQuery(adminLeagueGroupsQuery());
  const season = overview.data?.season;
  // An answer that is missing and one that is empty both end up as an empty list. The empty cards
  // therefore also receive `loadFailed`, without which a failed load would claim that there are no
  // groups and nobody left to place.
  const groups = overview.data?.groups ?? [];
  const unassigned = overview.data?.unassigned ?? [];

  return (
    <BackScreen
      title={t('leagueGroup.admin.navLabel')}
      largeTitle={t('leagueGroup.admin.title')}
      subtitle={season ? t('leagueGroup.admin.sub', { season }) : null}
      fallback={routes.admin.league.teams}
      loading={overview.isLoading}
    >
      <Section title={t('leagueGroup.admin.groupsTitle')} gap="md">
        {groups.length === 0 ? (
          <EmptyCard
            icon="users"
            title={t('leagueGroup.admin.empty')}
            text={t('leagueGroup.admin.emptyHint')}
            loadFailed={hasLoadFailed(overview)}
            testID="admin-groups-empty"
          />
        ) : (
          groups.map((group) => <GroupCard key={group.id} group={group} />)
        )}
      </Section>
      <Section title={t('leagueGroup.admin.unassignedTitle')}>
        {unassigned.length === 0 ? (
          <EmptyCard
            text={t('leagueGroup.admin.unassignedEmpty')}
            loadFailed={hasLoadFailed(overview)}
            testID="admin-groups-unassigned-empty"
          />
        ) : (
          <UnassignedCard players={unassigned} />
        )}
      </Section>
    </BackScreen>
  );
}

/**
 * The chip lights up once the minimum is reached, even if places remain. The state line is a
 * warning only while players are missing and the group is not full, which matches
 * `groupStateLine`, where being full comes first: one missing in an open group warns, but a full
 * group does not, whatever its count says. An absent member count shows as 0 and an absent maximum
 * as a dash.
 */
function GroupCard({ group }: { group: LeagueGroupDetail }) {
  // The author's line and the code's row each appear only when their value is there, so neither
  // leaves a bare label behind.
  const { id, join_code, created_by } = group;

  return (
    <Card gap="md" testID={`admin-group-${id}`}>
      <Column gap="xxs">
        <Row reflow>
          <Text variant="heading" weight={700} flex>
            {group.name}
          </Text>
          <Chip size="sm" active={group.missing_to_min === 0}>
            {t('leagueGroup.admin.membersLabel', {
              count: group.member_count ?? 0,
              max: group.max_players ?? '—',
            })}
          </Chip>
        </Row>
        <Text variant="caption">
          {groupModeLine(group.mode, { min: group.min_players, max: group.max_players })}
        </Text>
        {created_by ? (
          <Text variant="caption">{t('leagueGroup.createdBy', { name: created_by })}</Text>
        ) : null}
      </Column>
      {join_code ? (
        <Row wrap testID={`admin-group-code-${id}`}>
          <Text variant="small">{t('leagueGroup.admin.codeLabel')}</Text>
          <Text size={16} tone="accent" selectable style={styles.code}>
            {join_code}
          </Text>
        </Row>
      ) : null}
      <Text
        variant="small"
        tone={group.missing_to_min > 0 && !group.is_full ? 'warning' : 'primary'}
      >
        {groupStateLine(group)}
      </Text>
      <Divider />
      <Column gap="xs">
        {group.members?.map(({ player_id, player_name, joined_at }) => (
          <PlayerLine
            key={player_id}
            name={player_name}
            note={t('leagueGroup.joinedOn', { date: formatDate(joined_at) })}
          />
        ))}
      </Column>
    </Card>
  );
}

/**
 * Any mode but 'temporada' is labelled as carrera, the same fallback as in `groupModeLine`.
 */
function UnassignedCard({ players }: { players: UngroupedPlayer[] }) {
  return (
    <Card gap="sm">
      <Text variant="small">{t('leagueGroup.admin.unassignedHint')}</Text>
      {players.map(({ player_id, player_name, mode }) => (
        <PlayerLine
          key={player_id}
          name={player_name}
          note={t(
            mode === 'temporada'
              ? 'leagueGroup.admin.modeTemporada'
              : 'leagueGroup.admin.modeCarrera',
          )}
          testID={`admin-group-unassigned-${player_id}`}
        />
      ))}
    </Card>
  );
}

type PlayerLineProps = { name: string | null | undefined; note: string; testID?: string };

/**
 * The note sits inside the outer `Text` so that both flow as one line and the test ID covers them
 * together, as in '· Nil Casals Homs Carrera'. A missing name becomes an empty string, because the
 * template would otherwise print "null" or "undefined".
 */
function PlayerLine({ name, note, testID }: PlayerLineProps) {
  return (
    <Text size={13} testID={testID}>
      {`· ${name ?? ''} `}
      <Text size={11} tone="tertiary">
        {note}
      </Text>
    </Text>
  );
}

/**
 * Equal widths and extra spacing keep the characters of a join code apart when someone reads it
 * out or copies it by hand.
 */
const styles = StyleSheet.create({
  code: { fontFamily: 'monospace', letterSpacing: 2 },
});
