/*
 * Builds the small HTML page in which a video plays: one borderless iframe that fills a black
 * page, with the address written into its `src`.
 */
import { buildSettings } from '@/platform/buildSettings';

/** The providers refuse to play inside a page that has no origin. */
export const ORIGEN_DEL_REPRODUCTOR = buildSettings.webOrigin;

/**
 * Without this, a double quote in the address would end the `src` attribute early.
 */
function attributeText(text: string): string {
  return text.replaceAll('"', '&quot;').replaceAll('<', '&lt;').replaceAll('>', '&gt;');
}

export function htmlDelReproductor(address: string): string {
  return `<!DOCTYPE html>
<html>
<head>
<meta name="viewport" content="width=device-width, initial-scale=1">
<style>
html, body { margin: 0; height: 100%; background: #000; overflow: hidden; }
iframe { position: absolute; top: 0; left: 0; width: 100%; height: 100%; border: 0; }
</style>
</head>
<body>
<iframe src="${attributeText(address)}" allow="autoplay; encrypted-media; fullscreen; picture-in-picture" allowfullscreen></iframe>
</body>
</html>`;
}
