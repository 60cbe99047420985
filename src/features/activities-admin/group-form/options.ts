type Row = { id: number };

/** Rows of a lookup as the options of a select or of a row of chips. */
export function optionsOf<Key extends string>(
  rows: readonly (Row & Record<Key, string>)[] | undefined,
  labelKey: Key,
) {
  return (rows ?? []).map((row) => ({ value: row.id, label: row[labelKey] }));
}
