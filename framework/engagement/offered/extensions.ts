/** The services behind a feed, for apps that use them without one. */
import { removeOldPictures } from '../blocks/image/keptPictures';

export { FontLoaderService } from '../extensions/FontLoaderService';
export { GlobalAppSettingsService } from '../extensions/GlobalAppSettingsService';
export { PlausibleService } from '../extensions/PlausibleService';
export { UserPreferencesService } from '../extensions/UserPreferencesService';
export { DownloadManager } from './DownloadManager';

/** Keeps the pictures on the device from growing old. */
export class ImageCacheManager {
  mangageImages = removeOldPictures;
}
