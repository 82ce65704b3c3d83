/** The services behind a feed, for apps that use them without one. */
export { userPreferencesService } from '@framework/engagement/blocks/dashboard/itemStatuses';
export { removeExpiredImages } from '@framework/engagement/blocks/image/imageCache';
export { loadContentFonts } from '@framework/engagement/service/contentFonts';
export { feedSettings } from '@framework/engagement/service/feedSettings';
export { plausibleService } from '@framework/engagement/service/PlausibleService';
export { DownloadManager } from './DownloadManager';
