import type { WithinTimeout } from '@/core/changes/pressTimeout';
import { logError } from '@/core/logging/console';

const renew = async () => (await import('./accessToken')).getAccessToken();

/**
 * Renews the member's token before a change, if it is about to expire. If that fails, the change has not been sent yet,
 * and its request renews the token again.
 */
export const renewToken = (withinTimeout: WithinTimeout): Promise<unknown> =>
  withinTimeout(renew().catch(logError));
