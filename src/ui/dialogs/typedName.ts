import { foldText } from '@/lib/text';

/** Whether the user has typed the name asked for, accents, capitals and extra spaces aside. */
export function mateixTextEscrit(typed: string, expected: string | null | undefined): boolean {
  const name = foldText(expected);
  return name !== '' && foldText(typed) === name;
}
