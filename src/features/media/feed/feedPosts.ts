/*
 * Turns library assets into feed posts and tells which posts can play inside the feed. Each post
 * keeps its source asset, so a tap can pass the whole of it to the viewer.
 */
import type { FeedPost, MediaAsset } from '@/api-client';

export function assetAPost(asset: MediaAsset): FeedPost {
  const { id, type, title, caption, created_at, video_provider, video_id, video_url } = asset;
  return { id, type, title, caption, created_at, video_provider, video_id, video_url, asset };
}

export function esVideoReproduible({ type, video_id, video_provider }: FeedPost): boolean {
  const isEmbeddable = video_provider === 'youtube' || video_provider === 'vimeo';
  // All three must hold: a Vimeo video with an empty id is refused, and so is a photo that has
  // both provider and id.
  return type === 'video' && Boolean(video_id) && isEmbeddable;
}
