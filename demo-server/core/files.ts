/** An upload, or a seeded file that is drawn only when somebody asks for it. */
export type StoredFile = { name: string; type: string; read: () => Uint8Array };

export function fileResponse(file: StoredFile): Response {
  return new Response(new Uint8Array(file.read()), { headers: { 'Content-Type': file.type } });
}

export function extensionOf(file: StoredFile): string {
  return /\.([^.]+)$/.exec(file.name)?.[1]?.toLowerCase() ?? '';
}
