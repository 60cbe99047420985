/*
 * Builds the poster and player addresses of a video from its provider and id, with the id
 * percent-encoded so that it stays a single path segment.
 */
import type { MediaAsset } from '@/api-client';

export type Video = Pick<MediaAsset, 'video_provider' | 'video_id'>;

function encodedId({ video_id }: Video): string {
  return encodeURIComponent(video_id ?? '');
}

/** Only YouTube serves a poster by the video's id alone. */
export function posterDelVideo(video: Video): string | null {
  if (video.video_provider !== 'youtube' || !video.video_id) return null;
  return `https://img.youtube.com/vi/${encodedId(video)}/hqdefault.jpg`;
}

export function playerAddress(video: Video): string {
  // Any provider other than 'youtube' gets the Vimeo address.
  return video.video_provider === 'youtube'
    ? `https://www.youtube.com/embed/${encodedId(video)}?playsinline=1&rel=0`
    : `https://player.vimeo.com/video/${encodedId(video)}?playsinline=1`;
}
