type Child = { id: number; first_name?: string | null };

/** The name that tells a row from a sibling's. An only child needs none. */
export function deQuinFill(children: readonly Child[], playerId: number): string | null {
  if (children.length < 2) return null;
  return children.find(({ id }) => id === playerId)?.first_name?.trim() || null;
}
