export { MediaBrowser } from './browser/MediaBrowser';
export { LifeFeed } from './feed/LifeFeed';
export { PlayerMediaGallery } from './player/PlayerMediaGallery';
