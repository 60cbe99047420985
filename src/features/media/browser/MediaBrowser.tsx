/*
 * Shows one level of a folder tree: its subfolders, its assets and the sheets that act on them.
 * MediaBrowser settles whose tree it is and FolderTree does the rest. There useFolderContents
 * supplies the lists and the place in the tree, and both action hooks take its result, so that
 * their changes concern the same lists. The components below get their data and callbacks from
 * these hooks.
 */
import { useState } from 'react';

import type { MediaScope } from '@/api-client';
import { t } from '@/i18n';
import { Button, Column, EmptyState, LoadingState } from '@/ui';

import { AssetList } from '../assets/AssetList';
import { potPublicarContingut } from '../levels/accessLevels';
import { AssetUploadSheet } from '../upload/AssetUploadSheet';
import { AssetViewerModal } from '../viewer/AssetViewerModal';
import { useAssetViewer } from '../viewer/useAssetViewer';
import { CreateFolderSheet } from './CreateFolderSheet';
import { EditAssetSheet } from './EditAssetSheet';
import { CLEAR_OF_FLOATING_BUTTONS, FloatingButtons } from './FloatingButtons';
import { FolderList } from './FolderList';
import { OpenAccessSheet } from './OpenAccessSheet';
import { TrailBar } from './TrailBar';
import { useAssetActions } from './useAssetActions';
import { useFolderActions } from './useFolderActions';
import { type TreeOwner, useFolderContents } from './useFolderContents';

type MediaBrowserProps = {
  scope: MediaScope;
  /** The child's id, or the group's in scope "activity". Without it only the club has folders. */
  targetId?: number | null;
  canManage: boolean;
  /** YYYY-MM-DD, offered as the date of what is uploaded. */
  defaultMaterialDate?: string | null;
};

/** A tree of folders, one level at a time. It scrolls by itself and fills its parent. */
export function MediaBrowser({ scope, targetId, ...props }: MediaBrowserProps) {
  if (scope === 'club') return <FolderTree owner={{ scope }} {...props} />;
  // The loose comparison catches null and undefined alike but lets an id of 0 through. Returning
  // here also keeps the hooks of FolderTree from running without an owner.
  if (targetId == null) return <EmptyState icon="folder" text={t('media.noFolders')} />;
  // Another owner's tree starts at its top, so that nothing is uploaded into the previous one's.
  return <FolderTree key={`${scope}-${targetId}`} owner={{ scope, targetId }} {...props} />;
}

type FolderTreeProps = Omit<MediaBrowserProps, 'scope' | 'targetId'> & { owner: TreeOwner };

function FolderTree({ owner, canManage, defaultMaterialDate }: FolderTreeProps) {
  const contents = useFolderContents(owner);
  const { folderId, folders, assets, countKeys } = contents;
  const folderActions = useFolderActions(owner, contents);
  const assetActions = useAssetActions(contents);
  const viewer = useAssetViewer(assets);
  const [isUploadOpen, setUploadOpen] = useState(false);
  // A null folderId is the top of the tree, which has no trail, no upload and no button to publish
  // everything.
  const isInFolder = folderId !== null;
  // Governs the level controls, the publishing ones and the access sheet. Uploading, and making,
  // renaming or deleting folders, depend on canManage instead.
  const canPublish = potPublicarContingut(owner.scope, canManage);

  // Handed to AssetList as its header, so it appears only when body() gets as far as the list. An
  // empty folder therefore offers nothing to publish.
  const aboveAssets = (
    <>
      <FolderList
        folders={folders}
        source={contents.foldersSource}
        isBeingDeleted={folderActions.isBeingDeleted}
        isLevelChanging={folderActions.isLevelChanging}
        canManage={canManage}
        onOpen={contents.openFolder}
        onRename={folderActions.rename}
        onDelete={folderActions.remove}
        onCanviaNivell={canPublish ? folderActions.demanarCanviDeNivell : undefined}
      />
      {isInFolder && canPublish ? (
        <Button
          full
          icon="send"
          testID="publicar-tot"
          disabled={assetActions.publishAll.isBusy(folderId)}
          onPress={() => assetActions.publishAll.mutate(folderId)}
        >
          {t('biblioteca.publicacio.publicaTot')}
        </Button>
      ) : null}
    </>
  );

  function body() {
    const isEmpty = folders.length === 0 && assets.length === 0;
    // An empty result is not believed while something is still loading, or the empty message would
    // flash up before the data. After the first load, a level that already has items keeps them on
    // screen during a reload.
    if (contents.isFirstLoad || (isEmpty && contents.isLoading)) return <LoadingState />;
    if (isEmpty) {
      const text = t(isInFolder ? 'media.emptyFolder' : 'media.noFolders');
      return <EmptyState icon="folder" text={text} />;
    }
    // The key remounts the list for another folder, so no state held in it carries over. Where a
    // right is missing, the && yields false, and spreading that adds no props: without canPublish
    // the list gets no publishing callbacks.
    return (
      <AssetList
        key={folderId}
        header={aboveAssets}
        assets={assets}
        canManage={canManage}
        contentStyle={canManage && CLEAR_OF_FLOATING_BUTTONS}
        onAssetPress={viewer.open}
        {...assetActions.editing}
        {...(canPublish && assetActions.publishing)}
      />
    );
  }

  // The trail, the buttons and the sheets stand outside body(), so they stay in place during
  // loading and in an empty folder, where the first item still has to be added.
  return (
    <Column flex gap="none">
      {isInFolder ? <TrailBar trail={contents.trail} onCut={contents.cutTrail} /> : null}
      {body()}
      {canManage ? (
        <FloatingButtons
          onNewFolder={() => folderActions.creation.open()}
          onUpload={isInFolder ? () => setUploadOpen(true) : undefined}
        />
      ) : null}

      <AssetUploadSheet
        open={isUploadOpen}
        onOpenChange={setUploadOpen}
        folderId={folderId}
        countKeys={countKeys}
        defaultMaterialDate={defaultMaterialDate}
      />
      <CreateFolderSheet creation={folderActions.creation} />
      {canPublish ? <OpenAccessSheet widening={folderActions.widening} folders={folders} /> : null}
      <EditAssetSheet editor={assetActions.editor} />
      <AssetViewerModal {...viewer.props} />
    </Column>
  );
}
