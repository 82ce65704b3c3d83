/** The services behind a feed, for apps that use them without one. */
import { removeExpiredImages } from '../blocks/image/imageCache';

export { FontLoaderService } from '../extensions/FontLoaderService';
export { GlobalAppSettingsService } from '../extensions/GlobalAppSettingsService';
export { PlausibleService } from '../extensions/PlausibleService';
export { UserPreferencesService } from '../extensions/UserPreferencesService';
export { DownloadManager } from './DownloadManager';

/** Removes expired images from the cache. */
export class ImageCacheManager {
  mangageImages = removeExpiredImages;
}
