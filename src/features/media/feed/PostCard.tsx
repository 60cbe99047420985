/*
 * Draws one feed post as a card: its media on top, then title, caption and date. Whether the post
 * can play in place is asked first, and the mode comes second, so the same card serves members and
 * visitors. Playable videos keep their own playing state here, while a member's tap on any other
 * post goes out through the callback with the post's asset. For a visitor the whole card becomes
 * one locked button instead.
 */
import { useFocusEffect } from 'expo-router';
import { useCallback, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { FeedPost, MediaAsset } from '@/api-client';
import { t } from '@/i18n';
import { formatDayDate } from '@/lib/dates';
import { Card, ChevR, Column, IconBox, space, T, Tappable, Text } from '@/ui';

import { assetName, displayFileName, picturePath } from '../assets/assetDisplay';
import { AssetThumbnail } from '../assets/AssetThumbnail';
import { ReproductorEmbed } from '../viewer/ReproductorEmbed';
import { esVideoReproduible } from './feedPosts';

export type PostActions = {
  /** Visitors can play videos; everything else is locked to them. */
  mode: 'auth' | 'public';
  /** In public mode, a locked post was tapped. */
  onPostTancat?: () => void;
  /**
   * Gets the asset of a post that is opened rather than played in its card. When it is left out,
   * the tap has no effect.
   */
  onObrirAsset?: (asset: MediaAsset) => void;
};

type PostProps = PostActions & { post: FeedPost };

export function PostCard(props: PostProps) {
  const { post, mode, onPostTancat } = props;
  // In public mode a YouTube video with an id is not locked, so the card takes no press and the
  // tap belongs to the poster inside. A photo in the same mode is locked, and a tap anywhere on
  // its card calls `onPostTancat`.
  const isLocked = mode === 'public' && !esVideoReproduible(post);

  return (
    <Card pad={0} testID={`feed-post-${post.id}`} onPress={isLocked ? onPostTancat : undefined}>
      <PostMedia {...props} />
      <Column pad="lg" gap="xs">
        {post.title ? (
          <Text variant="heading" numberOfLines={2}>
            {displayFileName(post.title)}
          </Text>
        ) : null}
        {post.caption ? <Text tone="secondary">{post.caption}</Text> : null}
        <Text variant="caption" tone="tertiary">
          {formatDayDate(post.created_at)}
        </Text>
      </Column>
    </Card>
  );
}

function PostMedia({ post, mode, onObrirAsset }: PostProps) {
  const { id, type, asset } = post;
  // Has to come before the lock below, which would otherwise hide playable videos from visitors
  // too.
  if (esVideoReproduible(post)) return <InlineVideo post={post} />;

  // A member can land here as well, when the post carries no asset and there is nothing to hand to
  // the viewer. The check also lets the code below rely on `asset` being set.
  if (mode === 'public' || !asset) {
    return (
      <View testID={`feed-pany-${id}`} style={styles.locked}>
        <IconBox icon="lock" size={56} round />
      </View>
    );
  }

  const open = () => onObrirAsset?.(asset);
  // A photo without a picture path falls through to the plain row, where there is no image to
  // draw. It is not a video, so without a name of its own it is labelled as a document.
  if (type === 'photo' && picturePath(asset)) {
    return (
      <Tappable label={assetName(asset)} testID={`feed-foto-${id}`} onPress={open}>
        <AssetThumbnail asset={asset} look="post" pictureTestID={`feed-foto-img-${id}`} />
      </Tappable>
    );
  }

  // A video that gets this far cannot be embedded, for example one with a `video_url` but no
  // `video_id`, so it opens in the viewer like a file.
  const isVideo = type === 'video';
  return (
    <Tappable testID={`feed-obre-${id}`} onPress={open} style={styles.row}>
      <IconBox icon={isVideo ? 'video' : 'file-text'} />
      <Text variant="strong" numberOfLines={1} flex>
        {assetName(asset, t(isVideo ? 'media.video' : 'media.document'))}
      </Text>
      <ChevR />
    </Tappable>
  );
}

/** A player is a whole web page, so nothing of it loads before the tap. */
function InlineVideo({ post }: { post: FeedPost }) {
  // False shows the poster and true puts the player in its place. Each card holds its own value,
  // so starting one video does not stop another.
  const [isPlaying, setPlaying] = useState(false);
  // A tab stays mounted when it is left, and its video would go on sounding unseen.
  useFocusEffect(useCallback(() => () => setPlaying(false), []));

  // Setting the state back to false unmounts the player, and that is what ends the sound when the
  // screen loses focus.
  if (isPlaying) return <ReproductorEmbed video={post} />;

  return (
    <Tappable
      label={t('biblioteca.feed.reproduir')}
      testID={`feed-play-${post.id}`}
      onPress={() => setPlaying(true)}
    >
      <AssetThumbnail asset={post} look="post" pictureTestID={`feed-poster-${post.id}`} />
    </Tappable>
  );
}

const styles = StyleSheet.create({
  locked: {
    aspectRatio: 16 / 9,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: T.surfaceMuted,
  },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.md,
    padding: space.lg,
    backgroundColor: T.surfaceMuted,
  },
});
