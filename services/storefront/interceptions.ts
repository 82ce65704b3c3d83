import type { Interception } from '@services/core/testSessions';

/** Makes the local storefront respond as if it had too many requests: status 200, but an error in the body. */
export const throttled: Interception = {
  service: 'storefront',
  status: 200,
  body: { errors: [{ message: 'Throttled', extensions: { code: 'THROTTLED' } }] },
};
