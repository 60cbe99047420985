import { foldText, joinFilled } from '@/lib/text';

type MaybeText = string | null | undefined;

type Searchable = {
  id: number;
  activity?: { name?: MaybeText } | null;
  activity_name?: MaybeText;
  name?: MaybeText;
  schedule_name?: MaybeText;
  location?: { name?: MaybeText } | MaybeText;
  session_date?: MaybeText;
};

/** Every typed word must occur somewhere in the texts, whatever the order, case and accents. */
function coincideix(query: string, texts: readonly MaybeText[]): boolean {
  const searched = foldText(joinFilled(' ', texts));
  return foldText(query)
    .split(' ')
    .every((word) => searched.includes(word));
}

/** `extraLabel` adds a text that the row shows but does not hold, such as its written date. */
export function filtraPerCerca<Row extends Searchable>(
  rows: readonly Row[],
  query: string,
  extraLabel?: (row: Row) => MaybeText,
): Row[] {
  if (!query.trim()) return [...rows];
  return rows.filter((row) =>
    coincideix(query, [
      row.activity?.name,
      row.activity_name,
      row.name,
      row.schedule_name,
      typeof row.location === 'string' ? row.location : row.location?.name,
      row.session_date,
      extraLabel?.(row),
    ]),
  );
}
