type Person = { id: number; first_name: string; last_name: string };

export function fullName({ first_name, last_name }: Person): string {
  return `${first_name} ${last_name}`;
}

export function surnameFirst({ first_name, last_name }: Person): string {
  return `${last_name} ${first_name}`;
}

/** A player or a user as other records name them. */
export function personRef(person: Person): { id: number; full_name: string } {
  return { id: person.id, full_name: fullName(person) };
}

/** An optional row as other records name it. */
export function namedRef(row: { id: number; name: string } | null) {
  return row && { id: row.id, name: row.name };
}
