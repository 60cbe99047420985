import { Modal, StyleSheet, View } from 'react-native';

import { assetsApi, type MediaAsset } from '@/api-client';
import { t } from '@/i18n';
import { DocumentView, IconButton, radius, Row, space, Text, TOUCH_TARGET, useInsets } from '@/ui';

import { displayFileName } from '../assets/assetDisplay';
import { PhotoPager } from './PhotoPager';
import { VideoScreen } from './VideoScreen';

const OVER_BLACK = { variant: 'plain', tone: 'primary', size: TOUCH_TARGET } as const;

type AssetViewerModalProps = {
  /** Their photos form the pager, in this order. */
  assets: readonly MediaAsset[];
  /** The viewer shows for as long as there is one. */
  initial: MediaAsset | null;
  onClose: () => void;
};

export function AssetViewerModal({ assets, initial, onClose }: AssetViewerModalProps) {
  const { top } = useInsets();
  if (!initial) return null;

  return (
    <Modal
      testID="asset-viewer"
      animationType="slide"
      statusBarTranslucent
      navigationBarTranslucent
      onRequestClose={onClose}
    >
      <View style={styles.viewer}>
        {initial.type === 'photo' ? (
          <>
            <PhotoPager assets={assets} initial={initial} />
            <View style={[styles.close, { top: top + space.md }]}>
              <IconButton
                {...OVER_BLACK}
                icon="x"
                label={t('common.close')}
                testID="viewer-close"
                onPress={onClose}
              />
            </View>
          </>
        ) : (
          <AssetViewer asset={initial} onClose={onClose} />
        )}
      </View>
    </Modal>
  );
}

function AssetViewer({ asset, onClose }: { asset: MediaAsset; onClose: () => void }) {
  const { top, bottom } = useInsets();

  return (
    <View style={[styles.viewer, { paddingTop: top, paddingBottom: bottom }]}>
      <Row pad="sm" gap="xs">
        <IconButton
          {...OVER_BLACK}
          icon="chevron-left"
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
        <DocumentView path={assetsApi.fileUrl(asset.id)} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  viewer: { flex: 1, backgroundColor: 'black' },
  close: {
    position: 'absolute',
    right: space.lg,
    borderRadius: radius.pill,
    backgroundColor: 'rgba(0,0,0,0.55)',
  },
});
