import type { ImageSize } from '@platform/media/cachedImage.types';
import type { ComponentType } from 'react';
import { englishStrings, type FeedString } from './translations';

/** The size at which an image is rendered, in points. It covers that area or, if `isContained`, is contained in it. */
export type TargetSize = ImageSize & { isContained: boolean };

/** A post in which a link or story was opened, with the tag that its editors gave to the button. */
export type PressedPost = { id?: string; name?: string; tag?: string };

type FeedHandlers = {
  /** Reports an opened story, once it is visible. */
  reportStory: (post: PressedPost) => void;
  /** Reports a followed link in a feed or a story. */
  reportLink: (post: PressedPost, url: unknown) => void;
  /** Called if a feed or story failed to load. */
  handleError: (failure: unknown) => void;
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
  reportStory() {},
  reportLink() {},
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

/** The last press that opened a story, until the story is visible. */
let lastStoryPress: PressedPost = {};

export function rememberStoryPress(post: PressedPost): void {
  lastStoryPress = post;
}

/** Call this once a story is visible, even if it was opened by a link. */
export function reportStoryView({ id, name }: PressedPost): void {
  const tag = lastStoryPress.id === id ? lastStoryPress.tag : undefined;
  lastStoryPress = {};
  feedHandlers.reportStory({ id, name, tag });
}
