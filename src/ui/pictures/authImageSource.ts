import { useMemo, useSyncExternalStore } from 'react';
import { create } from 'zustand';

import { bearerHeaders } from '@/lib/bearerToken';
import { todayLocalISO } from '@/lib/dates';
import type { PictureSource } from '@/platform/Picture';
import { clearPictureCache } from '@/platform/pictureCache';

type Path = string | null | undefined;

type Configuration = {
  getToken: () => string | null | undefined;
  resolveUrl: (path: Path) => string | null | undefined;
  /** Calls the listener whenever the token may have changed, until the result is called. */
  onTokenChange?: (listener: () => void) => () => void;
};

let configuration: Configuration = { getToken: () => null, resolveUrl: () => null };

const followToken = (listener: () => void) => configuration.onTokenChange?.(listener) ?? (() => {});

// A replaced photo keeps its address, so copies are filed under a revision that can be moved
// on. The day is part of it so that a photo replaced from another phone does not stay old.
const useRevisions = create(() => ({
  day: todayLocalISO(),
  session: 0,
  byUrl: new Map<string, number>(),
}));

function revisionOf(url: string, { day, session, byUrl } = useRevisions.getState()): string {
  return `${day}.${session}.${byUrl.get(url) ?? 0}`;
}

function sourceOf(uri: string, token: Path, revision: string): PictureSource {
  return { uri, headers: bearerHeaders(uri, configuration.resolveUrl('/'), token), revision };
}

export function configureAuthImage(next: Configuration): void {
  configuration = next;
}

/** Null without a path, for the caller to draw its placeholder. */
export function authImageSource(path: Path): PictureSource | null {
  const uri = configuration.resolveUrl(path);
  return uri ? sourceOf(uri, configuration.getToken(), revisionOf(uri)) : null;
}

/**
 * The source with the token of the moment. The component draws again when the picture is invalidated,
 * and when the token is renewed: a picture refused for an expired one is not asked for again otherwise.
 */
export function useAuthImageSource(path: Path): PictureSource | null {
  const uri = configuration.resolveUrl(path);
  const token = useSyncExternalStore(followToken, configuration.getToken);
  const revision = useRevisions((revisions) => (uri ? revisionOf(uri, revisions) : null));
  return useMemo(
    () => (uri && revision ? sourceOf(uri, token, revision) : null),
    [uri, token, revision],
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
