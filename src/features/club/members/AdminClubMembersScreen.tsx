/*
 * Lists the club's members for an administrator, page by page and with a search. The shared list
 * component drives the fetching through the callback it is given, and each member becomes a row
 * that opens the player's admin page.
 */
import { router } from 'expo-router';

import { clubAdminApi, queryKeys, type ClubAdminMember } from '@/api-client';
import { t } from '@/i18n';
import { bodyOf } from '@/queries/payload';
import { useTornarEnrere } from '@/shell/back';
import { routes } from '@/shell/routes';
import { Column, ListRow, SearchablePaginatedList, Text } from '@/ui';

import { dateAndTimeOf } from '../sessions/sessionTexts';
import { memberStatusText, memberStatusTone } from './memberStatus';

export function AdminClubMembersScreen() {
  // Also used in lower case after the total, so the count label needs no text of its own.
  const title = t('club.admin.members');
  return (
    <SearchablePaginatedList<ClubAdminMember>
      title={title}
      onBack={useTornarEnrere(routes.admin.home)}
      testIDPrefix="admin-socis"
      queryKey={queryKeys.club.adminMembers()}
      fetchPage={(request) => bodyOf(clubAdminApi.members(request))}
      keyExtractor={(member) => member.player_id}
      renderItem={(member) => <MemberRow member={member} />}
      searchPlaceholder={t('common.search')}
      countLabel={(total) => `${total} ${title.toLowerCase()}`}
      emptyText={t('club.admin.membersEmpty')}
    />
  );
}

/**
 * The player's id keys the route and the test ids, so a row stays findable whatever its place in
 * the list.
 */
function MemberRow({ member }: { member: ClubAdminMember }) {
  const { player_id: id, status } = member;
  // The right side of the row: the status in its tone, and below it a second line for members with
  // the plus.
  const standing = (
    <Column align="end" gap="xxs">
      <Text variant="small" weight={600} tone={memberStatusTone(status)} testID={`status-${id}`}>
        {memberStatusText(status)}
      </Text>
      {member.has_plus ? (
        <Text size={11} weight={700} tone="warning" testID={`plus-${id}`}>
          {t('club.admin.hasPlus')}
        </Text>
      ) : null}
    </Column>
  );

  return (
    <ListRow
      card
      title={member.player_name}
      sub={t('club.admin.since', dateAndTimeOf(member.since))}
      right={standing}
      onPress={() => router.push(routes.admin.player(id))}
      testID={`member-${id}`}
    />
  );
}
