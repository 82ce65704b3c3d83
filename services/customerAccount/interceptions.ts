import type { Interception } from '@services/core/testSessions';

/** Responds as if all shoppers together had used up the shop's rate limit. */
export const throttled = (seconds: number): Interception => ({
  service: 'customerAccount',
  status: 429,
  headers: { 'retry-after': String(seconds) },
  body: { errors: [{ message: 'Throttled', extensions: { code: 'THROTTLED' } }] },
});
