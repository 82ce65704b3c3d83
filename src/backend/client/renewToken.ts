import type { WithinTimeout } from '@/core/changes/pressTimeout';
import { logError } from '@/core/logging/console';

const renew = async () => (await import('./accessToken')).getAccessToken();

/**
 * Renews the member's token before a change, if it is about to expire. If that fails, nothing of the change was sent,
 * and its own request renews the token again.
 */
export const renewToken = (withinTimeout: WithinTimeout): Promise<unknown> =>
  withinTimeout(renew().catch(logError));
