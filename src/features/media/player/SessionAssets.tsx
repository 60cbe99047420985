/*
 * Shows the material of one session for one player: photos and videos as a gallery above,
 * documents as a list below. The query's assets feed both the split into these parts and the
 * viewer hook. A press in either part goes to the same viewer.open, and the modal beside the
 * scroll view shows what was opened.
 */
import { useQuery } from '@tanstack/react-query';
import type { ReactNode } from 'react';
import { ScrollView } from 'react-native';

import { t } from '@/i18n';
import { playerSessionMediaQuery } from '@/queries/media';
import { Column, EmptyState, LoadingState, Section } from '@/ui';

import { separaMedia } from '../assets/assetDisplay';
import { AssetViewerModal } from '../viewer/AssetViewerModal';
import { useAssetViewer } from '../viewer/useAssetViewer';
import { DocumentList } from './DocumentList';
import { MediaGallery } from './MediaGallery';

export function SessionAssets({ playerId, sessionId }: { playerId: number; sessionId: number }) {
  const material = useQuery(playerSessionMediaQuery(playerId, sessionId));
  const assets = material.data ?? [];
  // Called before the early returns below, because hooks must run in the same order on each
  // render.
  const viewer = useAssetViewer(assets);

  if (material.isLoading) return <LoadingState />;
  if (assets.length === 0) return <EmptyState icon="image" text={t('media.emptyFolder')} />;

  const { visuals, documents } = separaMedia(assets);
  // Headings only help to tell two parts apart. With three photos and no document this is false,
  // so Kind gets false as its title and renders a bare Column.
  const hasBoth = visuals.length > 0 && documents.length > 0;

  return (
    <>
      <ScrollView showsVerticalScrollIndicator={false}>
        <Column pad="lg" gap="xl">
          {visuals.length > 0 ? (
            <Kind title={hasBoth && t('media.photosSection')}>
              <MediaGallery assets={visuals} onAssetPress={viewer.open} />
            </Kind>
          ) : null}
          {documents.length > 0 ? (
            <Kind title={hasBoth && t('media.documentsSection')}>
              <DocumentList documents={documents} onDownloadPress={viewer.open} />
            </Kind>
          ) : null}
        </Column>
      </ScrollView>
      <AssetViewerModal {...viewer.props} />
    </>
  );
}

function Kind({ title, children }: { title: string | false; children: ReactNode }) {
  return title ? <Section title={title}>{children}</Section> : <Column>{children}</Column>;
}
