import { type FeedEvents, subscribe } from './service/eventBus';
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

/*
 * Reports presses in feeds and stories to the app's analytics. This is here because the app loads a module only when it
 * first uses one of its exports, and a press may come before the first story.
 */

type Press = { id?: string; title?: string; contentType?: string; tag?: string };

function report(action: string, { id, tag, title }: Press, url?: unknown): void {
  feedHandlers.handleAnalytics(id || null, title || null, action || null, url || null, tag || null);
}

/** Presses elsewhere, such as on full-screen pages, are not reported. */
const isReported = ({ contentType }: Press) => contentType === 'feed' || contentType === 'story';

subscribe('viewLink', (press) => {
  if (isReported(press)) report(press.type ?? 'deep-link', press, press.value);
});

subscribe('dismissBanner', (press) => {
  if (isReported(press)) report('dismiss-banner', press, press.value);
});

/** The last press that opened a story, until the story is visible. */
let lastStoryPress: FeedEvents['viewStory'] = {};

subscribe('viewStory', (press) => {
  lastStoryPress = press;
});

/** Call this once a story is visible, even if it was opened by a link. */
export function trackStoryView(id?: string, title?: string): void {
  const tag = lastStoryPress.id === id ? lastStoryPress.tag : undefined;
  lastStoryPress = {};
  report('story', { id, tag, title });
}
