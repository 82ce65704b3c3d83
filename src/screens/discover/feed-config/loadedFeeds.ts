import '../portals/registerPortals';
import '../shopForPages/connectPagesToApp';
import { removeExpiredImages } from '@framework/engagement/blocks/image/imageCache';
import { registerFeedHandlers } from '@framework/engagement/feedHandlers';
import { recordLoadedImage } from '@/components/ui/CorlaFastImage/loadedImages';
import { logError } from '@/core/logging/console';
import { getImageURIForSlot } from '@/theme/imageSizing';

/* What `feed.ts` loads with the first visible feed. One dynamic import keeps all of it out of the first bundle. */

export { TarvikFeed } from '@framework/engagement/feeds/TarvikFeed';
export { TarvikStory } from '@framework/engagement/feeds/TarvikStory';

/** Lets posts and published pages request images from the shop's image host in the size in which they are rendered. */
registerFeedHandlers({
  resizeImage(url, size) {
    const resizedUrl = getImageURIForSlot(url, size);
    // The image viewer shows this size while the full image loads.
    recordLoadedImage(resizedUrl);
    return resizedUrl;
  },
});

removeExpiredImages().catch(logError);
