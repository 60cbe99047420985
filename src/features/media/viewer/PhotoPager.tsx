/*
 * Lets the user swipe sideways through the photos, starting at the one that was opened. Each page
 * is as wide as the app and as tall as the measured list, and the caption lies over the picture's
 * lower edge.
 */
import { useState } from 'react';
import { FlatList, StyleSheet, useWindowDimensions, View } from 'react-native';

import type { MediaAsset } from '@/api-client';
import { useAppWidth } from '@/platform/appWindow';
import { AuthImage, space, Text, useInsets } from '@/ui';

import { picturePath } from '../assets/assetDisplay';

type PhotoPagerProps = { assets: readonly MediaAsset[]; initial: MediaAsset };

export function PhotoPager({ assets, initial }: PhotoPagerProps) {
  const width = useAppWidth();
  // Only a first value for the page height. The list's own layout replaces it once measured.
  const { height: windowHeight } = useWindowDimensions();
  // The viewer reaches under the system's bars, which the window's height may leave out.
  const [height, setHeight] = useState(windowHeight);
  // Filtered before the index is looked up, since a video among the assets would otherwise shift
  // the pages.
  const photos = assets.filter(({ type }) => type === 'photo');
  // Kept in state so that a later change of the assets does not move the starting page. If the
  // photo is missing, findIndex gives -1 and Math.max turns it into page 0.
  const [firstPage] = useState(() =>
    Math.max(
      0,
      photos.findIndex(({ id }) => id === initial.id),
    ),
  );

  // With getItemLayout the list can start at a page without measuring those before it: at a width
  // of 390, page 2 starts at 780.
  return (
    <FlatList
      testID="viewer-pager"
      horizontal
      pagingEnabled
      showsHorizontalScrollIndicator={false}
      data={photos}
      keyExtractor={({ id }) => String(id)}
      renderItem={({ item }) => <PagedPhoto photo={item} size={{ width, height }} />}
      onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
      initialScrollIndex={firstPage}
      getItemLayout={(_, index) => ({ index, length: width, offset: width * index })}
      // Full-size photos are heavy, so only the neighbours of the page in view are kept.
      initialNumToRender={1}
      windowSize={3}
    />
  );
}

type PagedPhotoProps = { photo: MediaAsset; size: { width: number; height: number } };

function PagedPhoto({ photo, size }: PagedPhotoProps) {
  // Added below the caption so its text stays clear of the system's bar while its background
  // reaches the edge.
  const { bottom } = useInsets();

  return (
    <View testID={`viewer-photo-${photo.id}`} style={[styles.page, size]}>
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
  page: { justifyContent: 'flex-end' },
  caption: { padding: space.lg, backgroundColor: 'rgba(0,0,0,0.45)' },
});
