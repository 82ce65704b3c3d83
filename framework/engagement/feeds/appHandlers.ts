import type { LinkRequest, PostRequest } from '@framework/engagement/render/contexts';
import { isObject } from '@framework/guards/isObject';
import { useMemo } from 'react';
import type { PlausibleService } from '../extensions/PlausibleService';
import type { Story } from '../records';

/** The app's handlers for pressed links and stories in a feed. */
export type AppHandlers = {
  handleDeeplink?: (url: string) => void;
  handleShowStory?: (postId: string, story?: Story) => void;
};

/** Returns the URL of a link. A video that is pressed like a link is passed as an object. */
function getUrl(url: unknown): string | undefined {
  const source = isObject(url) ? url.source : undefined;
  const link = isObject(source) ? source.src : url;
  return typeof link === 'string' ? link : undefined;
}

/** Converts the app's handlers to the renderer's. Links are tracked here, stories only once they are visible. */
export const toRendererHandlers = (
  tracker: PlausibleService,
  { handleDeeplink, handleShowStory }: AppHandlers,
) => ({
  handleDeepLink:
    handleDeeplink &&
    ((request: LinkRequest) => {
      tracker.trackDeepLinkEvent(request);
      const url = getUrl(request.url);
      if (url) handleDeeplink(url);
    }),
  handleNavigateToPost:
    handleShowStory && ((request: PostRequest) => handleShowStory(request.postId ?? '', request.json)),
});

/**
 * Returns the renderer's handlers for a visible feed. They change only with the app's, because new ones re-render all
 * posts.
 */
export const useRendererHandlers = (
  tracker: PlausibleService,
  { handleDeeplink, handleShowStory }: AppHandlers,
) =>
  useMemo(
    () => toRendererHandlers(tracker, { handleDeeplink, handleShowStory }),
    [handleDeeplink, handleShowStory, tracker],
  );
