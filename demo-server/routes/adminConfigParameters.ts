/*
 * Lists configuration parameters and changes the value of one. Paths name a parameter by its key
 * while updates go by row id, so the key is looked up first.
 */
import type { ConfigParameter } from '@/api-client';

import type { Api } from '../core/api';
import { notFound } from '../core/errors';

export function adminConfigParameterRoutes(api: Api) {
  api.get('/admin/config-parameters', ({ db }) => ({ data: db.configParameters.all() }));

  api.put('/admin/config-parameters/:key', ({ db, param, body }) => {
    const parameter = db.configParameters.first({ param_key: param('key') });
    if (!parameter) throw notFound();
    // Only value is picked from the body, so the key and the other columns can't be changed here.
    return {
      data: db.configParameters.update(parameter.id, body.pick<ConfigParameter>(['value'])),
    };
  });
}
