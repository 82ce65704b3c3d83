import type { VoskConfig } from '@framework/env/config';
import { env } from '@framework/env/env';
import { getLocale } from '@/core/locale/access';

/** The back-end of the region in force. */
export async function getVoskEndpoint(): Promise<VoskConfig> {
  const locale = await getLocale();
  return locale.regionSelector(env.dataSource.vosk);
}
