import { feedHandlers } from '../feedHandlers';
import { type FeedEvents, subscribe } from './eventBus';

/* Reports presses in feeds and stories to the app's analytics. */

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
