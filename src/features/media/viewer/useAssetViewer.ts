import { useState } from 'react';

import type { MediaAsset } from '@/api-client';

/** Which of `assets` is being viewed; `props` go to `AssetViewerModal`. */
export function useAssetViewer(assets: readonly MediaAsset[]) {
  const [initial, setInitial] = useState<MediaAsset | null>(null);
  return {
    open: (asset: MediaAsset) => setInitial(asset),
    props: { assets, initial, onClose: () => setInitial(null) },
  };
}
