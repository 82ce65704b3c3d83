import type { ImageSize } from '@platform/media/cachedImage.types';
import type { ComponentType } from 'react';
import type { HandleError } from './service/TarvikError';
import { englishStrings, type FeedString } from './translations';

/** The size at which an image is rendered, in points. It covers that area or, if `isContained`, is contained in it. */
export type TargetSize = ImageSize & { isContained: boolean };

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
  /** Returns the app's language, by the name that editors use for translations. */
  getLanguage: () => string;
  /** Returns the translation of one of the feed's strings. */
  translate: (key: FeedString) => string;
  /** Returns the URL of an image resized for `size`, or the original URL if the host can't resize images. */
  resizeImage: (url: string, size: TargetSize) => string;
  /** The app's own view that shows an image enlarged over the whole window. */
  ZoomView?: ComponentType<{ isOpen: boolean; setOpen: (isOpen: boolean) => void; url?: string }>;
  /** The storage keys used by the app. They also reserve all keys that continue them after a hyphen. */
  storageKeys: readonly string[];
};

/** What feeds and stories use of the app. */
export const feedHandlers: FeedHandlers = {
  handleAnalytics() {},
  handleError() {},
  areAttributesLoading: () => false,
  getLanguage: () => 'en',
  translate: (key) => englishStrings[key],
  resizeImage: (url) => url,
  storageKeys: [],
};

export const translate: FeedHandlers['translate'] = (key) => feedHandlers.translate(key);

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
