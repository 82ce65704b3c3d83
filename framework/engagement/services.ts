import { removeExpiredImages } from '@framework/engagement/blocks/image/imageCache';
import { env } from '@framework/env/env';
import { FontLoaderService } from './extensions/FontLoaderService';
import { GlobalAppSettingsService } from './extensions/GlobalAppSettingsService';
import { PlausibleService } from './extensions/PlausibleService';
import { UserPreferencesService } from './extensions/UserPreferencesService';
import { EngagementService } from './service/EngagementService';

/* The services behind all feeds and stories, created with the first of them. */

const { appId, baseURL } = env.engagementFeeds;

export const settings = new GlobalAppSettingsService(appId, baseURL);
export const fonts = new FontLoaderService(settings);
export const plausibleService = new PlausibleService(appId, settings, {
  // The local services accept events from developers' machines, too.
  trackLocalHost: /\/\/[\w.-]*localhost\b/.test(env.engagement.eventsURL),
});
export const userPreferencesService = new UserPreferencesService(appId, baseURL);
export const engagementService = new EngagementService({ appId, baseURL });

removeExpiredImages().catch(console.error);
