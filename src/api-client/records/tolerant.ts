type NestedKey<Shape> = {
  [Key in keyof Shape]-?: NonNullable<Shape[Key]> extends object ? Key : never;
}[keyof Shape];

/**
 * A checked record as screens must treat it. A failed check never blocks an answer, so the lists
 * and inner objects that its schema demands can still be missing.
 */
export type Tolerant<Shape> = Omit<Shape, NestedKey<Shape>> & {
  [Key in NestedKey<Shape>]?: Shape[Key] | null;
};
