import { useState } from 'react';
import { FlatList, StyleSheet, useWindowDimensions, View } from 'react-native';

import type { MediaAsset } from '@/api-client';
import { AuthImage, space, Text, useInsets } from '@/ui';

import { picturePath } from '../assets/assetDisplay';

type PhotoPagerProps = { assets: readonly MediaAsset[]; initial: MediaAsset };

export function PhotoPager({ assets, initial }: PhotoPagerProps) {
  const { width } = useWindowDimensions();
  const photos = assets.filter(({ type }) => type === 'photo');
  const [firstPage] = useState(() =>
    Math.max(0, photos.findIndex(({ id }) => id === initial.id)),
  );

  return (
    <FlatList
      testID="viewer-pager"
      horizontal
      pagingEnabled
      showsHorizontalScrollIndicator={false}
      data={photos}
      keyExtractor={({ id }) => String(id)}
      renderItem={({ item }) => <PagedPhoto photo={item} width={width} />}
      initialScrollIndex={firstPage}
      getItemLayout={(_, index) => ({ index, length: width, offset: width * index })}
      // Full-size photos are heavy, so only the neighbours of the page in view are kept.
      initialNumToRender={1}
      windowSize={3}
    />
  );
}

function PagedPhoto({ photo, width }: { photo: MediaAsset; width: number }) {
  const { bottom } = useInsets();

  return (
    <View testID={`viewer-photo-${photo.id}`} style={[styles.page, { width }]}>
      <AuthImage
        path={picturePath(photo)}
        contentFit="contain"
        transition={150}
        style={StyleSheet.absoluteFill}
      />
      {photo.title ? (
        <View style={[styles.caption, { paddingBottom: bottom + space.lg }]}>
          <Text align="center" numberOfLines={2}>
            {photo.title}
          </Text>
        </View>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flexGrow: 1, justifyContent: 'flex-end' },
  caption: { padding: space.lg, backgroundColor: 'rgba(0,0,0,0.45)' },
});
