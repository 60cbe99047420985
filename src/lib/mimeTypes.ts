/**
 * Finds a file's MIME type from its name's extension, in either case, with a generic type for the
 * rest.
 */
export const XLSX_MIME_TYPE = 'application/vnd.openxmlformats-officedocument.spreadsheetml.sheet';
export const UNKNOWN_MIME_TYPE = 'application/octet-stream';

const BY_EXTENSION = new Map([
  ['xlsx', XLSX_MIME_TYPE],
  ['pdf', 'application/pdf'],
  ['png', 'image/png'],
  ['jpg', 'image/jpeg'],
  ['jpeg', 'image/jpeg'],
]);

export function mimePerNom(fileName: string): string {
  // Without a dot, `lastIndexOf` gives -1 and the whole name is looked up.
  const extension = fileName.slice(fileName.lastIndexOf('.') + 1);
  return BY_EXTENSION.get(extension.toLowerCase()) ?? UNKNOWN_MIME_TYPE;
}
