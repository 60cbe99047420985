import type { Api } from '../core/api';

export function adminConfigParameterRoutes(api: Api) {
  api.get('/admin/config-parameters', ({ db }) => ({ data: db.configParameters.all() }));
}
