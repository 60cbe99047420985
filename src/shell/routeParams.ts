import { useLocalSearchParams } from 'expo-router';

/** A route parameter as the router hands it over: a list when the link repeats it. */
export type RouteParam = string | string[] | null | undefined;

export function firstParam(value: RouteParam): string | null {
  return (Array.isArray(value) ? value[0] : value) ?? null;
}

/** Anyone can write a link, so only a positive whole number counts as an id. */
export function parseId(value: RouteParam): number | null {
  const text = firstParam(value);
  if (text === null || !/^\d+$/.test(text)) return null;
  const id = Number(text);
  return id > 0 && Number.isSafeInteger(id) ? id : null;
}

/** The router would hand anything else, such as a web address, to another app. */
export function isInAppPath(value: unknown): value is string {
  return typeof value === 'string' && value.startsWith('/') && !value.startsWith('//');
}

/** The return path that a `from` parameter carries, when it stays inside the app. */
export function backTarget(from: RouteParam): string | null {
  const path = firstParam(from);
  return isInAppPath(path) ? path : null;
}

export function useTextParam(name: string): string | null {
  return firstParam(useLocalSearchParams()[name]);
}

/** Null when the parameter is missing or no id: request nothing then. */
export function useIdParam(name = 'id'): number | null {
  return parseId(useTextParam(name));
}

export function useBackTarget(): string | null {
  return backTarget(useTextParam('from'));
}
