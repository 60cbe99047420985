import { errorStatus } from '@/api-client';
import { fileSize } from '@/platform/files';

import { roundToTenth } from './numbers';

const BYTES_PER_MB = 1_048_576;

/** Media, player photos and club badges. */
export const LIMIT_PUJADA_MB = 10;
/** The document of a make-up request. */
export const LIMIT_JUSTIFICANT_MB = 3;

export function mbDe(bytes: number): number {
  return roundToTenth(bytes / BYTES_PER_MB);
}

/** A file of unknown size gets the benefit of the doubt; the server has the last word. */
function capElFitxer(bytes: number | null | undefined, limitMb = LIMIT_PUJADA_MB): boolean {
  return bytes == null || !Number.isFinite(bytes) || bytes <= limitMb * BYTES_PER_MB;
}

async function midaDelFitxer(uri: string): Promise<number | null> {
  const bytes = await fileSize(uri).catch(() => undefined);
  return bytes && Number.isFinite(bytes) && bytes > 0 ? bytes : null;
}

/** The file system is asked first, since a picker may report the size from before it compressed the image. */
export async function primerQueNoCap<Picked extends { uri: string }>(
  files: readonly Picked[],
  pickerSize?: (file: Picked) => number | null | undefined,
  limitMb = LIMIT_PUJADA_MB,
): Promise<{ fitxer: Picked; bytes: number } | null> {
  for (const fitxer of files) {
    const bytes = (await midaDelFitxer(fitxer.uri)) ?? pickerSize?.(fitxer);
    if (bytes != null && !capElFitxer(bytes, limitMb)) return { fitxer, bytes };
  }
  return null;
}

export function elServidorDiuQueEsMassaGran(error: unknown): boolean {
  return errorStatus(error) === 413;
}
