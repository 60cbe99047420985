import { Asset } from 'expo-asset';

import { readBase64 } from '../files';

async function readAsset(module: number): Promise<string> {
  const { localUri, uri } = await Asset.fromModule(module).downloadAsync();
  return readBase64(localUri ?? uri);
}

/**
 * The files of pdf.js in Base64, by name. They ship as assets (see metro.config.js), so they weigh
 * nothing on start-up. The two decoders read the images that scanners put in a PDF.
 */
export function readPdfLibrary(): Promise<[name: string, base64: string][]> {
  const assets: Record<string, number> = {
    library: require('pdfjs-dist/legacy/build/pdf.min.mjs'),
    worker: require('pdfjs-dist/legacy/build/pdf.worker.min.mjs'),
    'jbig2.wasm': require('pdfjs-dist/wasm/jbig2.wasm'),
    'openjpeg.wasm': require('pdfjs-dist/wasm/openjpeg.wasm'),
  };
  return Promise.all(
    Object.entries(assets).map(async ([name, module]): Promise<[string, string]> => [
      name,
      await readAsset(module),
    ]),
  );
}
