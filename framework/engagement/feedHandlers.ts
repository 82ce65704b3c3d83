import type { HandleError } from './service/TarvikError';

export type FeedHandlers = {
  /** Called for each opened story, followed link, and closed banner. */
  handleAnalytics: (
    postId: string | null,
    title: string | null,
    action: string | null,
    url: unknown,
    eventId: string | null,
  ) => void;
  handleError: HandleError;
  /** True while the shopper's attributes are still loading. Until then, a feed shows its cached posts. */
  areAttributesLoading: () => boolean;
};

/** The app's functions that feeds and stories call. */
export const feedHandlers: FeedHandlers = {
  handleAnalytics() {},
  handleError() {},
  areAttributesLoading: () => false,
};

export function registerFeedHandlers(handlers: Partial<FeedHandlers>): void {
  Object.assign(feedHandlers, handlers);
}
