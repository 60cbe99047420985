export type Schemas = typeof import('../records/schemas');

/** Android has all its code at hand: only running it is put off. */
export async function loadSchemas(): Promise<Schemas> {
  return require('../records/schemas');
}
