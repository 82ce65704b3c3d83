import type { LinkRequest, PostRequest } from '@framework/engagement/render/contexts';
import { isObject } from '@framework/guards/isObject';
import type { Story } from '../records';
import type { PlausibleService } from '../services/PlausibleService';

/** How the app follows what is pressed in a feed. */
export type AppHandlers = {
  handleDeeplink?: (address: string) => void;
  handleShowStory?: (postId: string, story?: Story) => void;
};

/** A film that is pressed like a link comes as a record. */
function getAddress(url: unknown): string | undefined {
  const source = isObject(url) ? url.source : undefined;
  const address = isObject(source) ? source.src : url;
  return typeof address === 'string' ? address : undefined;
}

/** The app's handlers as the renderer calls them. Each link is counted, and stories when they are on show. */
export const toRendererHandlers = (
  tracker: PlausibleService,
  { handleDeeplink, handleShowStory }: AppHandlers,
) => ({
  handleDeepLink:
    handleDeeplink &&
    ((request: LinkRequest) => {
      tracker.trackDeepLinkEvent(request);
      const address = getAddress(request.url);
      if (address) handleDeeplink(address);
    }),
  handleNavigateToPost:
    handleShowStory && ((request: PostRequest) => handleShowStory(request.postId ?? '', request.json)),
});
