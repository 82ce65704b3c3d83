import type { Order } from '@services/core/steering';

/** What the platform answers to a store that asks too much: a success by its status, an error by its body. */
export const throttled: Order = {
  service: 'storefront',
  status: 200,
  body: { errors: [{ message: 'Throttled', extensions: { code: 'THROTTLED' } }] },
};
