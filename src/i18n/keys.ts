import type { ca } from './ca';

type Leaves<Group> = {
  [Name in keyof Group & string]: Group[Name] extends string
    ? Name
    : Group[Name] extends readonly string[]
      ? never
      : `${Name}.${Leaves<Group[Name]>}`;
}[keyof Group & string];

type Groups<Group> = {
  [Name in keyof Group & string]: Group[Name] extends string
    ? never
    : Group[Name] extends readonly string[]
      ? Name
      : Name | `${Name}.${Groups<Group[Name]>}`;
}[keyof Group & string];

type WithoutPluralSuffix<Key> = Key extends `${infer Base}_${'zero' | 'one' | 'other'}`
  ? Base
  : Key;

/** The key of one text. A plural set goes by its base name. */
export type TextKey = WithoutPluralSuffix<Leaves<typeof ca>>;

/** The key of a group of texts, such as the labels of a server's status codes. */
export type TextGroup = Groups<typeof ca>;

/** What fills a text's placeholders. `count` also picks the plural form. */
export type TextValues = {
  count?: number;
  [placeholder: string]: string | number | null | undefined;
};
