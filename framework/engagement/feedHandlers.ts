import type { HandleError } from './service/TarvikError';

export type FeedHandlers = {
  /** Called for each opened story, followed link, and closed banner. */
  handleAnalytics: (
    postId: string | null,
    title: string | null,
    action: string,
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

/** A press on a post, for the app's analytics. */
export type Press = { id?: string; title?: string; contentType?: string; tag?: string };

function report(action: string, { id, tag, title }: Press, url?: unknown): void {
  feedHandlers.handleAnalytics(id || null, title || null, action, url || null, tag || null);
}

/** Reports a followed link or a closed banner. Presses elsewhere, such as on full-screen pages, are not reported. */
export function reportPress(action: string, press: Press, url: unknown): void {
  if (press.contentType === 'feed' || press.contentType === 'story') report(action, press, url);
}

/** The last press that opened a story, until the story is visible. */
let lastStoryPress: Press = {};

export function rememberStoryPress(press: Press): void {
  lastStoryPress = press;
}

/** Call this once a story is visible, even if it was opened by a link. */
export function reportStoryView(id?: string, title?: string): void {
  const tag = lastStoryPress.id === id ? lastStoryPress.tag : undefined;
  lastStoryPress = {};
  report('story', { id, tag, title });
}
