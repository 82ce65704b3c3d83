import { loadContentFonts } from '@framework/engagement/service/contentFonts';
import { env } from '@framework/env/env';
import { logError } from '@/core/logging/console';

/** Registers the fonts of the content service's stories. Never rejects. */
export const loadCMSFonts = (): Promise<void> =>
  loadContentFonts(env.engagement.baseURL, env.engagement.appId).catch(logError);
