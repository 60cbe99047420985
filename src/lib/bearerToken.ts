function originOf(url: string | null | undefined): string | null {
  // URL parsers disagree on whether a backslash ends the host, so such an address has no certain origin.
  if (!url || url.includes('\\')) return null;
  try {
    const { protocol, host } = new URL(url);
    return host ? `${protocol}//${host}` : null;
  } catch {
    return null;
  }
}

/**
 * The one rule for every request outside the HTTP client: the token goes to the back end's own
 * scheme, host and port, and nowhere else. Records carry addresses, and an address can point anywhere.
 */
export function bearerHeaders(
  url: string,
  backEndUrl: string | null | undefined,
  token: string | null | undefined,
): { Authorization: string } | undefined {
  const origin = originOf(url);
  return token && origin && origin === originOf(backEndUrl)
    ? { Authorization: `Bearer ${token}` }
    : undefined;
}
