import type { Schemas } from './loadSchemas';

export function loadSchemas(): Promise<Schemas> {
  return import('../records/schemas');
}
