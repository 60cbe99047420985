/*
 * Lays out photos and videos as a grid of thumbnails with optional captions, and reports each
 * press with its asset. All cells are rendered at once, without a virtualised list.
 */
import { StyleSheet } from 'react-native';

import type { MediaAsset } from '@/api-client';
import { Row, space, Tappable, Text } from '@/ui';

import { assetName } from '../assets/assetDisplay';
import { AssetThumbnail } from '../assets/AssetThumbnail';

type MediaGalleryProps = {
  assets: readonly MediaAsset[];
  onAssetPress: (asset: MediaAsset) => void;
};

/** Photos and videos in two columns, laid out in full inside the caller's scrolling area. */
export function MediaGallery({ assets, onAssetPress }: MediaGalleryProps) {
  return (
    <Row wrap align="start" gap="md">
      {assets.map((asset) => (
        <Tappable
          key={asset.id}
          label={assetName(asset)}
          testID={`asset-${asset.id}`}
          onPress={() => onAssetPress(asset)}
          style={styles.cell}
        >
          <AssetThumbnail asset={asset} look="cell" />
          {asset.title ? (
            <Text variant="caption" numberOfLines={1}>
              {asset.title}
            </Text>
          ) : null}
        </Tappable>
      ))}
    </Row>
  );
}

/**
 * A 40% basis lets two cells share a line but not three. They then grow up to 48.5%, which leaves
 * 3% of the width for the gap, and the same cap keeps a lone last cell from stretching across the
 * line.
 */
const styles = StyleSheet.create({
  cell: { flexBasis: '40%', flexGrow: 1, maxWidth: '48.5%', gap: space.xs },
});
