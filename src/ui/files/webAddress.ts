import { openUrl } from '@/platform/links';

export function isWebAddress(url: string | null | undefined): url is string {
  return /^https?:\/\//i.test(url ?? '');
}

/** Opens an address from the server in the browser. Any other scheme could start any app, so it rejects. */
export async function openWebAddress(url: string | null | undefined): Promise<void> {
  if (!isWebAddress(url)) throw new Error('Not a web address');
  await openUrl(url);
}
