/*
 * Role checks that need neither React nor a store, so plain code can call them.
 */
import { TAVMIR_ROLES, type TavmirRole } from '@/api-client';

export function isRole(code: unknown): code is TavmirRole {
  return TAVMIR_ROLES.some((role) => role === code);
}

/** A user without roles is a family member. */
export function hasRole(
  roles: readonly string[] | null | undefined,
  allowed: TavmirRole | readonly TavmirRole[],
): boolean {
  // Null, undefined and an empty list all count as `['guardian']`.
  const held = roles?.length ? roles : ['guardian'];
  return [allowed].flat().some((role) => held.includes(role));
}
