export type FileDescriptor = { uri: string; name: string; type: string };

/** React Native's multipart writer takes the descriptor in place of a blob and streams the file. */
export async function toFilePart(file: FileDescriptor): Promise<Blob> {
  return file as unknown as Blob;
}
