import type { Order } from '@services/core/steering';

/** Makes the local service answer as if all shoppers together had used up the shop's budget of requests. */
export const throttled = (seconds: number): Order => ({
  service: 'customerAccount',
  status: 429,
  headers: { 'retry-after': String(seconds) },
  body: { errors: [{ message: 'Throttled', extensions: { code: 'THROTTLED' } }] },
});
