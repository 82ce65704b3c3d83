import { type LoadOutcome, useLoadWithRetry } from '@framework/http/useLoadWithRetry';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { feedHandlers } from '../feedHandlers';
import type { FeedPost } from '../records';
import { cacheFeed, readCachedFeed, rememberShopper } from '../service/contentCache';
import { type Subscription, subscribe } from '../service/eventBus';
import { TarvikError, toErrorCode } from '../service/TarvikError';
import { TarvikService } from '../service/TarvikService';
import { fetchFeed } from './fetchFeed';

/** The app's function that changes content before it is shown. */
export type TransformContent<T> = (content: readonly T[]) => readonly T[] | Promise<readonly T[]>;

export type FeedSource = {
  /** The tags that the feed's posts are selected by. */
  tags?: string | readonly string[];
  transformContent?: TransformContent<FeedPost>;
  /** While false, changed attributes of the shopper don't reload the feed. It reloads once it is visible. */
  isVisible?: boolean;
  /** Called on pull-to-refresh. */
  onRefresh?: () => void;
};

/** The shopper's attributes often change several times in a row. One load covers all changes within this time. */
const BURST_MS = 50;

/** The maximum time that a feed with cached posts waits for the shopper's attributes. */
const ATTRIBUTES_TIMEOUT_MS = 2000;

/** Unchanged posts are not rendered again. */
const areEqual = (posts: readonly FeedPost[], otherPosts: readonly FeedPost[]): boolean =>
  posts.length === otherPosts.length && JSON.stringify(posts) === JSON.stringify(otherPosts);

/** Returns a feed's posts. They reload whenever the shopper's attributes change. */
export function useFeed(
  /** 1 is the list of posts, 2 the magazine. */
  messageTypeId: number,
  { isVisible = true, onRefresh, tags, transformContent }: FeedSource,
) {
  const componentName = messageTypeId === 2 ? 'TarvikStacked' : 'TarvikFeed';
  const [posts, setPosts] = useState<readonly FeedPost[]>([]);
  const [isLoading, setLoading] = useState(true);
  const [isCached, setCached] = useState(false);
  const [isRefreshing, setRefreshing] = useState(false);
  /** When the visible posts were requested. */
  const postsRequestedAt = useRef(0);

  /** Loads the posts, and shows them unless newer ones or another shopper have come first. */
  const loadPosts = async (isForced: boolean, requestedAt: number): Promise<void> => {
    const isSameShopper = rememberShopper();
    const isStale = () => requestedAt < postsRequestedAt.current || !isSameShopper();
    const { userAttributes: attributes } = TarvikService;
    const loaded = await fetchFeed({ messageTypeId, tags }, isForced);
    if (isStale()) return;
    if (loaded.length === 0) feedHandlers.handleError(TarvikError.EMPTY_FEED);
    cacheFeed({ attributes, messageTypeId, tags }, loaded);
    const transformed = await applyTransform(loaded, transformContent, componentName);
    if (isStale()) return;
    // A response without posts counts as failed, and an earlier one that is still pending may have some.
    if (transformed.length > 0) postsRequestedAt.current = requestedAt;
    setPosts((current) => (areEqual(current, transformed) ? current : transformed));
  };
  const load = async (isForced: boolean): Promise<LoadOutcome> => {
    const requestedAt = performance.now();
    let failure: unknown;
    try {
      await loadPosts(isForced, requestedAt);
    } catch (error) {
      failure = error;
      feedHandlers.handleError(toErrorCode(error), error);
    }
    setLoading(false);
    return postsRequestedAt.current >= requestedAt ? 'done' : { failure };
  };
  const { loadNow, loadSoon } = useLoadWithRetry(load, isVisible);
  const reload = useEffectEvent(loadNow);
  const loadWhenVisible = useEffectEvent(loadSoon);
  /** Shows the cached posts, and returns whether there are any. */
  const showCachedPosts = useEffectEvent(async () => {
    const isSameShopper = rememberShopper();
    const { userAttributes: attributes } = TarvikService;
    const stored = await readCachedFeed({ attributes, messageTypeId, tags });
    TarvikService.setKeyedStories(stored);
    if (stored.length === 0) return false;
    const content = await applyTransform(stored, transformContent, componentName);
    if (!isSameShopper()) return false;
    // New posts may have arrived before the cached ones.
    setPosts((current) => (current.length > 0 ? current : content));
    setCached(true);
    return true;
  });
  useEffect(() => {
    let isUnmounted = false;
    let timer: ReturnType<typeof setTimeout> | undefined;
    let subscription: Subscription | undefined;
    const deadline = performance.now() + ATTRIBUTES_TIMEOUT_MS;
    const scheduleLoad = ({ isUserInitiated } = { isUserInitiated: false }) => {
      clearTimeout(timer);
      const delay = feedHandlers.areAttributesLoading() ? deadline - performance.now() : 0;
      timer = setTimeout(() => loadWhenVisible(isUserInitiated), Math.max(delay, BURST_MS));
    };
    const start = async () => {
      const hasCachedPosts = await showCachedPosts().catch(() => false);
      if (isUnmounted) return;
      // Cached posts are rendered first. New ones would delay a slow phone, and posts selected without the shopper's
      // attributes would replace those that the shopper saw last.
      if (hasCachedPosts) scheduleLoad();
      else reload();
      // The first load already includes earlier changes of the attributes.
      subscription = subscribe('attributesChanged', scheduleLoad);
    };
    start();
    return () => {
      isUnmounted = true;
      clearTimeout(timer);
      subscription?.remove();
    };
  }, []);

  return {
    /** Whether cached posts are visible while the feed loads. */
    isCached,
    isLoading,
    isRefreshing,
    posts,
    async refresh() {
      setRefreshing(true);
      onRefresh?.();
      await loadNow(true);
      setRefreshing(false);
    },
  };
}

/** Applies the app's `transform` function. If that fails, the content is returned unchanged. */
export async function applyTransform<T>(
  content: readonly T[],
  transform: TransformContent<T> | undefined,
  componentName: string,
  fallbackMessage = 'Displaying current content as posts',
): Promise<readonly T[]> {
  try {
    return transform ? await transform(content) : content;
  } catch (error) {
    console.warn(
      `Uncaught exception occurred in 'transformContent' of '${componentName}'. This may lead to unintended behavior. Please handle errors within the provided 'transformContent' function.`,
    );
    console.error(`Error transforming '${componentName}' content. ${fallbackMessage}`, error);
    return content;
  }
}
