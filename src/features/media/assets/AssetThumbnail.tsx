/*
 * Draws the still picture that stands for a media asset, in a box chosen by `look`. The outer
 * component makes the box and lays a play mark over videos; `Still` fills it with a glyph for a
 * document, the poster for a video, and the picture itself otherwise. `look` is a key of both
 * `LOOKS` and `styles`, so a new look needs an entry in each.
 */
import { StyleSheet, View } from 'react-native';

import type { MediaAsset } from '@/api-client';
import { Picture } from '@/platform/Picture';
import { AuthImage, Icon, radius, T } from '@/ui';

import { picturePath } from './assetDisplay';
import { documentGlyph } from './docTypes';
import { posterDelVideo } from './videoAddresses';

/** In a row of a list, in a cell of a grid, or across a post of the feed. */
const LOOKS = {
  row: { glyphSize: 20, markSize: 22, fadeMs: 120 },
  cell: { glyphSize: 32, markSize: 44, fadeMs: 150 },
  post: { glyphSize: 32, markSize: 56, fadeMs: 120 },
};

type AssetThumbnailProps = {
  asset: MediaAsset;
  look: keyof typeof LOOKS;
  /**
   * Reaches a picture or a poster only; the glyph of a document or of a video without a poster
   * does not carry it.
   */
  pictureTestID?: string;
};

export function AssetThumbnail(props: AssetThumbnailProps) {
  return (
    <View style={[styles.centred, styles[props.look]]}>
      <Still {...props} />
      {props.asset.type === 'video' ? <PlayMark size={LOOKS[props.look].markSize} /> : null}
    </View>
  );
}

function Still({ asset, look, pictureTestID }: AssetThumbnailProps) {
  const { glyphSize, fadeMs } = LOOKS[look];
  const picture = {
    testID: pictureTestID,
    contentFit: 'cover',
    transition: fadeMs,
    style: StyleSheet.absoluteFill,
  } as const;

  if (asset.type === 'document') {
    return <Icon name={documentGlyph(asset)} size={glyphSize} tone="accent" />;
  }
  // The path may be null here, when the asset has neither a URL nor a file path; the glyph is
  // passed along as the placeholder.
  if (asset.type !== 'video') {
    const glyph = <Icon name="image" size={glyphSize} tone="tertiary" />;
    return <AuthImage {...picture} path={picturePath(asset)} placeholder={glyph} />;
  }
  const poster = posterDelVideo(asset);
  if (poster) return <Picture {...picture} source={{ uri: poster }} />;
  // Without a poster, a post shows just its black box and the play mark.
  if (look === 'post') return null;
  // The play mark takes the centre.
  return <Icon name="video" size={glyphSize / 2} tone="tertiary" style={styles.corner} />;
}

/**
 * The icon and its shift follow the size of the mark: in a post, 56 gives an icon of 28 moved by
 * 4.
 */
function PlayMark({ size }: { size: number }) {
  return (
    <View style={[styles.centred, styles.mark, { width: size, height: size }]}>
      {/* A triangle looks centred only when it stands a little to the right. */}
      <Icon name="play" size={size / 2} tone="primary" style={{ marginLeft: size / 14 }} />
    </View>
  );
}

const styles = StyleSheet.create({
  centred: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  row: { width: 48, height: 48, borderRadius: radius.field, backgroundColor: T.surface2 },
  cell: { aspectRatio: 1, borderRadius: radius.md, backgroundColor: T.surface2 },
  post: { aspectRatio: 16 / 9, backgroundColor: 'black' },
  corner: { position: 'absolute', top: '8%', left: '8%' },
  mark: { borderRadius: radius.pill, backgroundColor: 'rgba(0,0,0,0.55)' },
});
