/*
 * Shows the staff list with its search box and one sheet that serves both creating and editing a
 * member. The list hook owns the query and the search text, and its raw query result goes on to
 * the editor hook, which reads the edited member from it. The button opens the sheet blank, while
 * a row opens it for that row's member. The sheet receives its whole state through the single
 * `editor` object.
 */
import type { StaffMember } from '@/api-client';
import { t } from '@/i18n';
import { BackScreen } from '@/shell/back';
import { routes } from '@/shell/routes';
import {
  Badge,
  Button,
  Column,
  EmptyState,
  LoadingState,
  PlusGlyph,
  Row,
  Screen,
  ScreenList,
  SearchField,
  Text,
} from '@/ui';

import { PersonCard } from '../users/PersonCard';
import { StaffSheet } from './StaffSheet';
import { useStaffEditor } from './useStaffEditor';
import { useStaffList } from './useStaffList';

export function AdminStaffScreen() {
  const { list, members, isLoading, search, setSearch, isFirstLoad } = useStaffList();
  const editor = useStaffEditor(list);

  // Both hooks are called above this return, so React sees the same hook order in the loading
  // render as in later ones.
  if (isFirstLoad) return <Screen loading />;

  // This is an element and not a component defined inside the screen: a new component type on each
  // render would remount the search field and drop its focus. The count is taken from the members
  // on show, so it follows the search.
  const header = (
    <Column gap="md">
      <SearchField
        value={search}
        onChangeText={setSearch}
        placeholder={t('admin.common.searchByNameEmail')}
      />
      <Row reflow padX="xs" padY="xs">
        <Column flex gap="xxs">
          <Text variant="figure">{t('admin.staff')}</Text>
          <Text variant="caption" tone="tertiary">
            {t('admin.counts.membres', { count: members.length })}
          </Text>
        </Column>
        <Column>
          <Button size="sm" icon={<PlusGlyph />} onPress={() => editor.open()}>
            {t('admin.staffCreate')}
          </Button>
        </Column>
      </Row>
    </Column>
  );

  return (
    <>
      <BackScreen title={t('admin.staff')} fallback={routes.admin.home} scroll={false}>
        <ScreenList
          refreshable
          data={members}
          keyExtractor={({ id }) => String(id)}
          renderItem={({ item }) => (
            <MemberRow member={item} onPress={() => editor.openFor(item)} />
          )}
          ListHeaderComponent={header}
          ListEmptyComponent={
            isLoading ? <LoadingState /> : <EmptyState icon="users" text={t('common.noData')} />
          }
        />
      </BackScreen>
      <StaffSheet editor={editor} />
    </>
  );
}

function MemberRow({ member, onPress }: { member: StaffMember; onPress: () => void }) {
  const globalBadge = member.global_player_access ? (
    <Badge tone="gold" icon="key" testID={`staff-global-${member.id}`}>
      {t('admin.staffScreen.globalBadge')}
    </Badge>
  ) : null;

  return (
    <PersonCard person={member} badge={globalBadge} onPress={onPress}>
      {member.staff_type ? <Badge uppercase>{member.staff_type}</Badge> : null}
    </PersonCard>
  );
}
