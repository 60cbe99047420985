import { useMemo } from 'react';
import { create } from 'zustand';

import { bearerHeaders } from '@/lib/bearerToken';
import { todayLocalISO } from '@/lib/dates';
import type { PictureSource } from '@/platform/Picture';
import { clearPictureCache } from '@/platform/pictureCache';

type Path = string | null | undefined;

type Configuration = {
  getToken: () => string | null | undefined;
  resolveUrl: (path: Path) => string | null | undefined;
};

let configuration: Configuration = { getToken: () => null, resolveUrl: () => null };

// A replaced photo keeps its address, so copies are filed under a key that can be moved on. The
// day is part of it so that a photo replaced from another phone does not stay old for ever.
const useRevisions = create(() => ({
  day: todayLocalISO(),
  session: 0,
  byUrl: new Map<string, number>(),
}));

function cacheKeyOf(url: string, { day, session, byUrl } = useRevisions.getState()): string {
  return `${url}#${day}.${session}.${byUrl.get(url) ?? 0}`;
}

function sourceOf(uri: string, token: Path, cacheKey: string): PictureSource {
  return { uri, headers: bearerHeaders(uri, configuration.resolveUrl('/'), token), cacheKey };
}

export function configureAuthImage(next: Configuration): void {
  configuration = next;
}

/** Null without a path, for the caller to draw its placeholder. */
export function authImageSource(path: Path): PictureSource | null {
  const uri = configuration.resolveUrl(path);
  return uri ? sourceOf(uri, configuration.getToken(), cacheKeyOf(uri)) : null;
}

/** The source with the token of this draw. The component draws again when the picture is invalidated. */
export function useAuthImageSource(path: Path): PictureSource | null {
  const uri = configuration.resolveUrl(path);
  const token = configuration.getToken();
  const cacheKey = useRevisions((revisions) => (uri ? cacheKeyOf(uri, revisions) : null));
  return useMemo(
    () => (uri && cacheKey ? sourceOf(uri, token, cacheKey) : null),
    [uri, token, cacheKey],
  );
}

/** Makes every view of a replaced or removed picture fetch it again. */
export function invalidateAuthImage(path: Path): void {
  const url = configuration.resolveUrl(path);
  if (!url) return;
  // Revisions start over with the app, so the old copy has to leave the disk too.
  void clearPictureCache();
  useRevisions.setState(({ byUrl }) => ({
    byUrl: new Map(byUrl).set(url, (byUrl.get(url) ?? 0) + 1),
  }));
}

/** At sign-out: the next account must not see this one's pictures. */
export function clearAuthImageCache(): void {
  void clearPictureCache();
  useRevisions.setState(({ session }) => ({ session: session + 1, byUrl: new Map() }));
}
