/*
 * Turns either picker, photos or files, into one document or null. Both resolve to a list whose
 * first entry is taken; a rejection becomes an alert, so callers just have to test for null.
 */
import { nowMs, type FileDescriptor } from '@/api-client';
import { t, type TextKey } from '@/i18n';
import { errorMessage } from '@/lib/errorMessage';
import { alertError, pickDocuments, pickImages } from '@/ui';

export type JustificationSource = 'photo' | 'file';

function openPicker(source: JustificationSource): Promise<FileDescriptor[]> {
  if (source === 'file') return pickDocuments({ limit: 'justification' });
  return pickImages({
    limit: 'justification',
    // A function, so the time is read when a name is asked for.
    fallbackName: () => `justificant-${nowMs()}.jpg`,
    onDenied: () => alertError(t('recovery.new.libraryDenied')),
  });
}

/** A document that fits the limit. Null when the family cancels, or has been told what went wrong. */
export async function pickJustification(
  source: JustificationSource,
  failureText?: TextKey,
): Promise<FileDescriptor | null> {
  try {
    const [document] = await openPicker(source);
    return document ?? null;
  } catch (error) {
    alertError(errorMessage(error, { ownMessage: true, fallback: failureText }));
    return null;
  }
}
