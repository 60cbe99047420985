/** Desktop browsers have no share sheet; there the text goes to the clipboard. */
export async function shareText(text: string): Promise<void> {
  if (typeof navigator.share !== 'function') return navigator.clipboard.writeText(text);
  try {
    await navigator.share({ text });
  } catch (error) {
    const cancelled = error instanceof DOMException && error.name === 'AbortError';
    if (!cancelled) throw error;
  }
}
