import type { VoskConfig } from '@framework/env/config';
import { env } from '@framework/env/env';
import { getLocale } from '@/core/locale/getLocale';

/** Returns the URL and the headers for the current region's loyalty back-end. */
export async function getVoskConfig(): Promise<VoskConfig> {
  const locale = await getLocale();
  return locale.regionSelector(env.dataSource.vosk);
}
