import { toFilePart, type FileDescriptor } from '@/platform/filePart';

import { apiClient, type RequestPath } from './client';

export type { FileDescriptor };

/** The part to append to a form, together with the file's name. */
export function toFormDataFile(file: FileDescriptor): Promise<Blob> {
  return toFilePart(file);
}

export async function appendFile(form: FormData, part: string, file: FileDescriptor) {
  form.append(part, await toFormDataFile(file), file.name);
}

/** A form of one file. Append further text parts to it as needed. */
export async function fileForm(part: string, file: FileDescriptor): Promise<FormData> {
  const form = new FormData();
  await appendFile(form, part, file);
  return form;
}

/**
 * Under the default JSON type the form would be flattened to JSON. The boundary is added by
 * whoever writes the body: the browser, or Android's network layer.
 */
export function postMultipart<Body = unknown>(path: RequestPath, form: FormData, timeout?: number) {
  const headers = { 'Content-Type': 'multipart/form-data' };
  return apiClient.post<Body>(path, form, { headers, timeout });
}
