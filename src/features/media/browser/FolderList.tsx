import { useState } from 'react';
import { StyleSheet } from 'react-native';

import type { MediaAccessLevel, MediaFolder } from '@/api-client';
import { t } from '@/i18n';
import { Badge, Card, Column, IconBox, IconButton, Input, Row, space, Tappable, Text } from '@/ui';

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

type FolderActions = {
  canManage: boolean;
  onOpen: (folder: MediaFolder) => void;
  onRename: (folder: MediaFolder, name: string) => void;
  onDelete: (folder: MediaFolder) => void;
  onCanviaNivell?: (folder: MediaFolder, level: MediaAccessLevel) => void;
};

export function FolderList({ folders, ...actions }: FolderActions & { folders: MediaFolder[] }) {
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
  onOpen,
  onRename,
  onDelete,
  onCanviaNivell,
}: FolderActions & { folder: MediaFolder }) {
  const [isRenaming, setRenaming] = useState(false);
  const name = folder.name ?? '';

  if (isRenaming) {
    return (
      <RenameRow
        name={name}
        onRename={(newName) => onRename(folder, newName)}
        onLeave={() => setRenaming(false)}
      />
    );
  }

  return (
    <Card pad={space.md} gap="md" testID={`folder-${folder.id}`}>
      <Row gap="none">
        <Tappable onPress={() => onOpen(folder)} style={styles.main}>
          <FolderSummary folder={folder} />
        </Tappable>
        {canManage && !folder.is_default ? (
          <>
            <RowAction action="edit" name={name} onPress={() => setRenaming(true)} />
            <RowAction action="delete" name={name} onPress={() => onDelete(folder)} />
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
          onPick={(level) => onCanviaNivell(folder, level)}
        />
      ) : null}
    </Card>
  );
}

function FolderSummary({ folder }: { folder: MediaFolder }) {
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

type RenameRowProps = { name: string; onRename: (name: string) => void; onLeave: () => void };

function RenameRow({ name, onRename, onLeave }: RenameRowProps) {
  const [typed, setTyped] = useState(name);

  function confirm() {
    const newName = typed.trim();
    if (newName && newName !== name) onRename(newName);
    onLeave();
  }

  return (
    <Card row pad={space.md} gap="sm">
      <IconBox icon="folder" />
      <Input
        flex
        autoFocus
        aria-label="Nom de la carpeta"
        returnKeyType="done"
        value={typed}
        onChangeText={setTyped}
        onSubmitEditing={confirm}
      />
      <IconButton icon="check" label={t('common.save')} onPress={confirm} />
      <IconButton icon="x" tone="secondary" label={t('common.cancel')} onPress={onLeave} />
    </Card>
  );
}

const styles = StyleSheet.create({
  main: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: space.md, minHeight: 44 },
});
