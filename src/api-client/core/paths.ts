type PathArgument = string | number;

/** A path that is built only when the request leaves, so a bad argument rejects the request. */
export type PathTemplate = { build(): string };

export type QueryParams = Record<string, string | number | boolean | null | undefined>;

/**
 * Writes each argument as exactly one path segment: path`/players/${id}/photo`.
 * Slugs and keys can come from a deep link, and must not steer a signed request elsewhere.
 */
export function path(literals: TemplateStringsArray, ...args: PathArgument[]): PathTemplate {
  return { build: () => String.raw(literals, ...args.map(encodeSegment)) };
}

/** Encoding cannot help the others: URL parsers resolve dot segments even when they are escaped. */
export function isPathSegment(text: string): boolean {
  return text !== '' && text !== '.' && text !== '..';
}

function encodeSegment(argument: PathArgument): string {
  const text = String(argument);
  if (!isPathSegment(text)) throw new Error(`Invalid path segment: "${text}"`);
  return encodeURIComponent(text);
}

/** Leaves out absent and null values only: 0, false and the empty text are sent. */
export function serializeQuery(params: QueryParams): string {
  return Object.entries(params)
    .flatMap(([key, value]) =>
      value == null ? [] : `${encodeURIComponent(key)}=${encodeURIComponent(value)}`,
    )
    .join('&');
}
