import { focusManager, type UseQueryResult } from '@tanstack/react-query';
import { useEffect, useEffectEvent, useState, useSyncExternalStore } from 'react';

import { hasLoadFailed } from '@/lib/loadState';

import { useOpening } from '../mutations/useOpening';

const RELOAD_MS = 30_000;

export type RecordSource<Data = unknown> = Pick<
  UseQueryResult<Data>,
  'data' | 'dataUpdatedAt' | 'isLoading' | 'isFetching' | 'isError' | 'errorUpdateCount'
> & { refetch: () => unknown };

/** Why a form cannot be shown yet. Both flags are false once it is filled. */
export type Filling = { isLoading: boolean; hasFailed: boolean; retry: () => void };

type Options = {
  /** For a hook that outlives its form: false or null while it is closed, and new at each opening. */
  opening?: unknown;
  /** An earlier write to this record has not been answered yet. */
  isBeingSaved?: boolean;
};

/**
 * The record that a form fills from: the first of this opening that is not known to be old, kept as
 * it was so that no reload overwrites what was typed.
 */
export function useFreshRecord<Data>(
  source: RecordSource<Data> | undefined,
  { opening: key = true, isBeingSaved = false }: Options = {},
): Filling & { record: Data | undefined } {
  const opening = useOpening(key);
  const isInView = useIsInView();
  const [filled, setFilled] = useState<{ opening: object; record: Data }>();
  const isOpen = source !== undefined && key !== null && key !== false;
  const isWaiting = isOpen && filled?.opening !== opening;

  // An invalidated entry that a screen uses is always being loaded, or has failed to be. Both flags
  // are read at every drawing, because a query tells only of changes to what has been read.
  const { isFetching = false, isError = false, dataUpdatedAt = 0 } = source ?? {};
  const isFresh = isInView && !isBeingSaved && !isFetching && !isError;
  const arrived = isWaiting && isFresh ? source.data : undefined;
  if (arrived !== undefined) setFilled({ opening, record: arrived });

  // The cache tries again by itself, which must not swap the failure for a spinner.
  const { errorUpdateCount = 0 } = source ?? {};
  const request = { opening, failures: errorUpdateCount };
  const [asked, setAsked] = useState(request);
  if (asked.opening !== opening) setAsked(request);
  const hasFailedSince = errorUpdateCount > asked.failures;
  const hasReloadFailed = isWaiting && isError && (!isFetching || hasFailedSince);
  const reload = () => void source?.refetch();
  const retryFailedReload = useEffectEvent(() => {
    if (hasReloadFailed) reload();
  });
  useEffect(() => retryFailedReload(), [opening]);

  // Somebody else may change the record while it is being edited, or while its list stands open.
  const reloadOld = useEffectEvent(() => {
    // Without a record there is none to reload: it is on its way, or nobody has asked for it.
    const isOld = dataUpdatedAt > 0 && Date.now() - dataUpdatedAt > RELOAD_MS / 2;
    if (isOld && !isFetching && !hasReloadFailed && focusManager.isFocused()) reload();
  });
  useEffect(() => {
    if (!isOpen) return;
    reloadOld();
    const timer = setInterval(() => reloadOld(), RELOAD_MS);
    return () => clearInterval(timer);
  }, [opening, isOpen]);

  function retry() {
    setAsked(request);
    reload();
  }

  const record = isOpen && !isWaiting ? filled?.record : arrived;
  const hasFailed = isWaiting && !source.isLoading && (hasReloadFailed || hasLoadFailed(source));
  return { record, isLoading: isOpen && record === undefined && !hasFailed, hasFailed, retry };
}

/** A form out of view does not hear what becomes of its record: the query rests, like its owner. */
function useIsInView(): boolean {
  const [view] = useState(createView);
  return useSyncExternalStore(view.show, view.isShown);
}

function createView() {
  let isShown = true;
  return {
    isShown: () => isShown,
    /** React subscribes only what is in view. */
    show() {
      isShown = true;
      return () => void (isShown = false);
    },
  };
}
