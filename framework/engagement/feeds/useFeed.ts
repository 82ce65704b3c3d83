import { type LoadOutcome, useLoadWithRetry } from '@framework/http/useLoadWithRetry';
import { type ReactNode, useEffect, useEffectEvent, useRef, useState } from 'react';
import { deleteOldAnswers, readAnswers } from '../blocks/interactive/storedAnswers';
import { feedHandlers } from '../feedHandlers';
import type { FeedPost } from '../records';
import { cacheFeed, type Feed, readCachedFeed, rememberShopper } from '../service/contentCache';
import { engagementService } from '../service/EngagementService';
import { type Subscription, subscribe } from '../service/eventBus';
import { serializeAttributesForFeeds } from '../service/feedAttributes';
import { TarvikService } from '../service/TarvikService';

let restoredAnswers: Promise<void> | undefined;

/**
 * Adds the answers stored on the device to the shopper's attributes, once, and deletes those of previous shoppers from
 * the service.
 */
async function syncAnswers(): Promise<void> {
  restoredAnswers ??= readAnswers().then((answers) => TarvikService.restoreAttributes(answers), console.warn);
  await restoredAnswers;
  await deleteOldAnswers(engagementService);
}

/** Fetches a feed's posts, selected for this shopper and in the editors' order. Throws if the service fails. */
async function fetchFeed({ messageTypeId, tags }: Feed): Promise<readonly FeedPost[]> {
  await syncAnswers().catch(console.warn);
  const attributes = JSON.stringify(serializeAttributesForFeeds(TarvikService.userAttributes));
  const posts = await engagementService.fetchPosts({ attributes, ...(tags && { tags }) }, messageTypeId);
  // The service may list a post twice. Duplicate keys confuse the list, which then renders blank.
  return posts.filter(({ id }, index) => !id || posts.findIndex((post) => post.id === id) === index);
}

export type FeedSource = Pick<Feed, 'tags'> & {
  /** While false, changed attributes of the shopper don't reload the feed. It reloads once it is visible. */
  isVisible?: boolean;
  /** Called on pull-to-refresh. */
  onRefresh?: () => void;
  /** Rendered in place of a feed without posts. By default, such a feed is requested again, as after a failure. */
  renderEmpty?: () => ReactNode;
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
  { isVisible = true, onRefresh, renderEmpty, tags }: FeedSource,
) {
  const [posts, setPosts] = useState<readonly FeedPost[]>([]);
  const [status, setStatus] = useState<'loading' | 'loaded' | 'failed'>('loading');
  const [isCached, setCached] = useState(false);
  const [isRefreshing, setRefreshing] = useState(false);
  /** When the visible posts were requested. */
  const postsRequestedAt = useRef(0);

  const loadPosts = async (): Promise<LoadOutcome> => {
    const requestedAt = performance.now();
    const isSameShopper = rememberShopper();
    const { userAttributes: attributes } = TarvikService;
    const loaded = await fetchFeed({ messageTypeId, tags });
    // Newer posts or another shopper may have come first.
    if (requestedAt < postsRequestedAt.current || !isSameShopper()) return 'done';
    postsRequestedAt.current = requestedAt;
    TarvikService.setKeyedStories(loaded);
    cacheFeed({ attributes, messageTypeId, tags }, loaded);
    setPosts((current) => (areEqual(current, loaded) ? current : loaded));
    setStatus('loaded');
    return loaded.length > 0 || renderEmpty ? 'done' : { failure: undefined };
  };
  const load = () =>
    loadPosts().catch((failure: unknown): LoadOutcome => {
      feedHandlers.handleError(failure);
      setStatus('failed');
      return { failure };
    });
  const { loadNow, loadSoon } = useLoadWithRetry(load, isVisible);
  const reload = useEffectEvent(loadNow);
  const loadWhenVisible = useEffectEvent(loadSoon);
  /** Shows the cached posts, and returns whether there are any. */
  const showCachedPosts = useEffectEvent(async () => {
    const isSameShopper = rememberShopper();
    const { userAttributes: attributes } = TarvikService;
    const stored = await readCachedFeed({ attributes, messageTypeId, tags });
    if (stored.length === 0 || !isSameShopper()) return false;
    TarvikService.setKeyedStories(stored);
    setPosts(stored);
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
    isRefreshing,
    posts,
    async refresh() {
      setRefreshing(true);
      onRefresh?.();
      await loadNow();
      setRefreshing(false);
    },
    status,
  };
}
