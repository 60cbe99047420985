import { apiClient } from './client';
import { path } from './paths';

/** The four methods of a plain table under "/admin/". `List` is the body that `list` answers. */
export function adminCrudApi<List, Create, Update = Create>(table: string) {
  return {
    list: () => apiClient.get<List>(path`/admin/${table}`),
    create: (body: Create) => apiClient.post(path`/admin/${table}`, body),
    update: (id: number, body: Update) => apiClient.patch(path`/admin/${table}/${id}`, body),
    delete: (id: number) => apiClient.delete(path`/admin/${table}/${id}`),
  };
}
