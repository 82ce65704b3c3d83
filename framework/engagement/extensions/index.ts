/** The services behind a feed, for apps that use them without one. */
import { removeOldPictures } from '../blocks/image/keptPictures';

export { DownloadManager } from './DownloadManager';
export { FontLoaderService } from './FontLoaderService';
export { GlobalAppSettingsService } from './GlobalAppSettingsService';
export { PlausibleService } from './PlausibleService';
export { UserPreferencesService } from './UserPreferencesService';

/** Keeps the pictures on the device from growing old. */
export class ImageCacheManager {
  mangageImages = removeOldPictures;
}
