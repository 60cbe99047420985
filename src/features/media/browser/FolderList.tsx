/*
 * Lists folders as cards that open their folder and, where allowed, offer renaming, deleting and a
 * choice of access level. The rows send nothing themselves: what the user does goes up through the
 * callbacks, which FolderList hands on unchanged. The state kept here is whether a row is being
 * renamed and what has been typed into it. While that lasts, RenameRow takes the place of the
 * whole card and reads the name from the loaded list, not from the folder it was opened on.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';

import type { MediaAccessLevel, MediaFolder } from '@/api-client';
import { t } from '@/i18n';
import {
  Badge,
  Card,
  Column,
  IconBox,
  IconButton,
  Input,
  Row,
  space,
  Tappable,
  Text,
  UntilFilled,
  useFreshRecord,
  useReflows,
  useSendingRows,
  type RecordSource,
} from '@/ui';

import { RowAction } from '../assets/RowAction';
import {
  levelLabel,
  NIVELL_COLOR,
  NIVELL_ICONA,
  nivellDeCarpeta,
  NIVELLS,
  potPortarNivell,
} from '../levels/accessLevels';
import { LevelSelector } from '../levels/LevelSelector';
import { FOLDER_NAME } from './useFolderActions';

type FolderActions = {
  canManage: boolean;
  /** The list as it is loaded, which a rename starts from. */
  source: RecordSource<MediaFolder[]>;
  isBeingDeleted: (folder: MediaFolder) => boolean;
  isLevelChanging: (folder: MediaFolder) => boolean;
  onOpen: (folder: MediaFolder) => void;
  onRename: (folder: MediaFolder, name: string) => void;
  onDelete: (folder: MediaFolder) => void;
  /**
   * Left out, no row shows a level selector, whatever canManage says.
   */
  onCanviaNivell?: (folder: MediaFolder, level: MediaAccessLevel) => void;
};

export function FolderList({ folders, ...actions }: FolderActions & { folders: MediaFolder[] }) {
  // A folder that holds only assets thus gets no empty column above them.
  if (folders.length === 0) return null;
  return (
    <Column>
      {folders.map((folder) => (
        <FolderRow key={folder.id} folder={folder} {...actions} />
      ))}
    </Column>
  );
}

function FolderRow({
  folder,
  canManage,
  source,
  isBeingDeleted,
  isLevelChanging,
  onOpen,
  onRename,
  onDelete,
  onCanviaNivell,
}: FolderActions & { folder: MediaFolder }) {
  // Kept per row, so several folders can be in renaming at once.
  const [isRenaming, setRenaming] = useState(false);
  const name = folder.name ?? '';
  const disabled = isBeingDeleted(folder);
  // A default folder can be neither renamed nor deleted, even by someone who can manage. Its level
  // selector is decided apart from this, by potPortarNivell.
  const hasActions = canManage && !folder.is_default;
  // When this holds, the row wraps and the name takes a full line through ownLine, which leaves
  // the buttons at the end of the next one.
  const stacks = useReflows(hasActions);

  // This return has to stay below the hooks, which must run in the same order on each render.
  if (isRenaming) {
    return (
      <RenameRow
        folderId={folder.id}
        source={source}
        onRename={(newName) => onRename(folder, newName)}
        onLeave={() => setRenaming(false)}
      />
    );
  }

  return (
    <Card pad={space.md} gap="md" testID={`folder-${folder.id}`}>
      <Row wrap={stacks} gap="none" justify="end">
        <Tappable onPress={() => onOpen(folder)} style={[styles.main, stacks && styles.ownLine]}>
          <FolderSummary folder={folder} />
        </Tappable>
        {hasActions ? (
          <>
            <RowAction
              action="edit"
              name={name}
              disabled={disabled}
              onPress={() => setRenaming(true)}
            />
            <RowAction
              action="delete"
              name={name}
              disabled={disabled}
              onPress={() => onDelete(folder)}
            />
          </>
        ) : null}
        <IconButton
          icon="chevron-right"
          variant="plain"
          tone="tertiary"
          size={32}
          label={`Obrir: ${name}`}
          onPress={() => onOpen(folder)}
        />
      </Row>
      {onCanviaNivell && potPortarNivell(folder, canManage) ? (
        <LevelSelector
          owner="folder"
          ownerId={folder.id}
          levels={NIVELLS}
          value={nivellDeCarpeta(folder)}
          disabled={disabled || isLevelChanging(folder)}
          onPick={(level) => onCanviaNivell(folder, level)}
        />
      ) : null}
    </Card>
  );
}

function FolderSummary({ folder }: { folder: MediaFolder }) {
  // 'club' is the one level that gets no badge, so a badge marks a folder that differs from it.
  const level = nivellDeCarpeta(folder);
  return (
    <>
      {folder.locked ? <IconBox icon="lock" tone="warning" /> : <IconBox icon="folder" />}
      <Column flex gap="xxs">
        <Text variant="strong" numberOfLines={1}>
          {folder.name}
        </Text>
        {folder.locked ? (
          <Text variant="caption" tone="warning">
            {t('club.membersOnly')}
          </Text>
        ) : null}
        {level === 'club' ? null : (
          <Badge
            icon={NIVELL_ICONA[level]}
            color={NIVELL_COLOR[level]}
            testID={`folder-nivell-badge-${folder.id}`}
          >
            {levelLabel(level)}
          </Badge>
        )}
      </Column>
    </>
  );
}

type RenameRowProps = Pick<FolderActions, 'source'> & {
  folderId: number;
  onRename: (name: string) => void;
  onLeave: () => void;
};

function RenameRow({ folderId, source, onRename, onLeave }: RenameRowProps) {
  const isBeingSaved = useSendingRows(FOLDER_NAME)(folderId);
  // As long as there is no record, name is '' and the save button below is left out.
  const { record: folders, ...filling } = useFreshRecord(source, { isBeingSaved });
  const name = folders?.find(({ id }) => id === folderId)?.name ?? '';
  // Undefined means that nothing has been typed yet, so the field follows the loaded name. Once
  // the user types, their text wins, even when it is '': that is why the fallback uses ?? and not
  // ||, which would bring the old name back into an emptied field.
  const [edited, setTyped] = useState<string>();
  const typed = edited ?? name;

  function confirm() {
    // An empty or unchanged name only closes the row. Over 'Millors moments', typing ' Gols '
    // sends 'Gols', and typing ' Millors moments ' sends nothing. The row closes without waiting
    // for the answer, so a refusal shows up once the card is back.
    const newName = typed.trim();
    if (newName && newName !== name) onRename(newName);
    onLeave();
  }

  return (
    <Card row pad={space.md} gap="sm">
      <IconBox icon="folder" />
      <Column flex>
        <UntilFilled filling={filling}>
          <Input
            autoFocus
            aria-label="Nom de la carpeta"
            returnKeyType="done"
            value={typed}
            onChangeText={setTyped}
            onSubmitEditing={confirm}
          />
        </UntilFilled>
      </Column>
      {folders ? <IconButton icon="check" label={t('common.save')} onPress={confirm} /> : null}
      <IconButton icon="x" tone="secondary" label={t('common.cancel')} onPress={onLeave} />
    </Card>
  );
}

const styles = StyleSheet.create({
  main: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: space.md, minHeight: 44 },
  ownLine: { flexBasis: '100%' },
});
