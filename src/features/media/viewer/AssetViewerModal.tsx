/*
 * Shows one opened asset full screen for as long as initial is set. A photo opens a pager over the
 * photos among the assets. Any other type gets a header with a back button above a video or
 * document screen. Both ways out call onClose, and the owner then has to clear initial.
 */
import { useState } from 'react';

import { assetsApi, type MediaAsset } from '@/api-client';
import { t } from '@/i18n';
import {
  DocumentView,
  FullScreenViewer,
  IconButton,
  LoadFailedState,
  Row,
  Text,
  TOUCH_TARGET,
} from '@/ui';

import { displayFileName } from '../assets/assetDisplay';
import { PhotoPager } from './PhotoPager';
import { VideoScreen } from './VideoScreen';

type AssetViewerModalProps = {
  /** Their photos form the pager, in this order. */
  assets: readonly MediaAsset[];
  /** The viewer shows for as long as there is one. */
  initial: MediaAsset | null;
  onClose: () => void;
};

export function AssetViewerModal({ assets, initial, onClose }: AssetViewerModalProps) {
  // Returning null unmounts the viewer, so the pager's first page and a document's failure start
  // afresh at the next opening.
  if (!initial) return null;
  if (initial.type !== 'photo') return <AssetViewer asset={initial} onClose={onClose} />;

  return (
    <FullScreenViewer edgeToEdge testID="asset-viewer" closeTestID="viewer-close" onClose={onClose}>
      <PhotoPager assets={assets} initial={initial} />
    </FullScreenViewer>
  );
}

function AssetViewer({ asset, onClose }: { asset: MediaAsset; onClose: () => void }) {
  return (
    <FullScreenViewer testID="asset-viewer" onClose={onClose}>
      <Row pad="sm" gap="xs">
        <IconButton
          icon="chevron-left"
          variant="plain"
          tone="primary"
          size={TOUCH_TARGET}
          label={t('common.back')}
          testID="viewer-back"
          onPress={onClose}
        />
        <Text variant="heading" numberOfLines={1} flex>
          {displayFileName(asset.title ?? '')}
        </Text>
      </Row>
      {asset.type === 'video' ? (
        <VideoScreen asset={asset} />
      ) : (
        <DocumentScreen path={assetsApi.fileUrl(asset.id)} />
      )}
    </FullScreenViewer>
  );
}

/**
 * A failure replaces the document view with the retry state. Retrying clears the flag, which
 * mounts a new view and so starts the loading again.
 */
function DocumentScreen({ path }: { path: string }) {
  const [hasFailed, setFailed] = useState(false);
  return hasFailed ? (
    <LoadFailedState text={t('visorFitxer.errorTitol')} onRetry={() => setFailed(false)} />
  ) : (
    <DocumentView path={path} onError={() => setFailed(true)} />
  );
}
