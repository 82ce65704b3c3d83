import type { LinkRequest, PostRequest } from '@framework/engagement/render/contexts';
import { isObject } from '@framework/guards/isObject';
import { useMemo } from 'react';
import type { PlausibleService } from '../extensions/PlausibleService';
import type { Story } from '../records';

/** The app's handlers for the links and stories that are pressed in a feed. */
export type AppHandlers = {
  handleDeeplink?: (url: string) => void;
  handleShowStory?: (postId: string, story?: Story) => void;
};

/** The URL of a link. A video that is pressed like a link comes as a record. */
function getAddress(url: unknown): string | undefined {
  const source = isObject(url) ? url.source : undefined;
  const address = isObject(source) ? source.src : url;
  return typeof address === 'string' ? address : undefined;
}

/** Turns the app's handlers into the renderer's. Links are counted here, stories only once they are visible. */
export const toRendererHandlers = (
  tracker: PlausibleService,
  { handleDeeplink, handleShowStory }: AppHandlers,
) => ({
  handleDeepLink:
    handleDeeplink &&
    ((request: LinkRequest) => {
      tracker.trackDeepLinkEvent(request);
      const url = getAddress(request.url);
      if (url) handleDeeplink(url);
    }),
  handleNavigateToPost:
    handleShowStory && ((request: PostRequest) => handleShowStory(request.postId ?? '', request.json)),
});

/** The renderer's handlers for a visible feed. They change only with the app's, since new ones draw all posts again. */
export const useRendererHandlers = (
  tracker: PlausibleService,
  { handleDeeplink, handleShowStory }: AppHandlers,
) =>
  useMemo(
    () => toRendererHandlers(tracker, { handleDeeplink, handleShowStory }),
    [handleDeeplink, handleShowStory, tracker],
  );
