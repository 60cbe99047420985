/*
 * Lists the document types with their label keys and icons, and finds the icon for a document.
 */
import type { MediaAsset, MediaDocType } from '@/api-client';
import type { TextKey } from '@/i18n';
import type { IconName } from '@/ui';

export const DOC_TYPES = [
  { code: 'diploma', labelKey: 'media.docType.diploma', icon: 'award' },
  { code: 'certificate', labelKey: 'media.docType.certificate', icon: 'file-text' },
  { code: 'report', labelKey: 'media.docType.report', icon: 'clipboard' },
] as const satisfies { code: MediaDocType; labelKey: TextKey; icon: IconName }[];

export function documentGlyph({ doc_type }: Pick<MediaAsset, 'doc_type'>): IconName {
  // A missing or unlisted type gets 'file-text', the same icon as a certificate.
  return DOC_TYPES.find(({ code }) => code === doc_type)?.icon ?? 'file-text';
}
