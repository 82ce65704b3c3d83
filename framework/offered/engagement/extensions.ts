/** The services behind a feed, for apps that use them without one. */
import { removeExpiredImages } from '@framework/engagement/blocks/image/imageCache';

export { FontLoaderService } from '@framework/engagement/extensions/FontLoaderService';
export { GlobalAppSettingsService } from '@framework/engagement/extensions/GlobalAppSettingsService';
export { PlausibleService } from '@framework/engagement/extensions/PlausibleService';
export { UserPreferencesService } from '@framework/engagement/extensions/UserPreferencesService';
export { DownloadManager } from './DownloadManager';

/** Removes expired images from the cache. */
export class ImageCacheManager {
  mangageImages = removeExpiredImages;
}
