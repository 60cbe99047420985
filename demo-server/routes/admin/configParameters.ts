/*
 * Lists the configuration parameters and updates one found by its key; only `value` is picked from
 * the body, so an edit cannot rename the key.
 */
import type { ConfigParameter } from '@/api-client';

import type { Api } from '../../core/api';
import { orNotFound } from '../../core/errors';

export function adminConfigParameterRoutes(api: Api) {
  api.get('/admin/config-parameters', ({ db }) => ({ data: db.configParameters.all() }));

  api.put('/admin/config-parameters/:key', ({ db, param, body }) => {
    const parameter = orNotFound(db.configParameters.first({ param_key: param('key') }));
    return {
      data: db.configParameters.update(parameter.id, body.pick<ConfigParameter>(['value'])),
    };
  });
}
