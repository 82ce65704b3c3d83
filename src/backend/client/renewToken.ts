import type { InTime } from '@/core/changes/queueChange';
import { logError } from '@/core/logging/console';

const renew = async () => (await import('./accessToken')).getAccessToken();

/**
 * Has the member's token renewed before a change, if that is due. The change itself is the second try: nothing of it was
 * sent when the first one fails.
 */
export const renewToken = (inTime: InTime): Promise<unknown> => inTime(renew().catch(logError));
