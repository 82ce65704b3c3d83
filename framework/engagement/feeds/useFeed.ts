import { type LoadOutcome, useLoadWithRetry } from '@framework/http/useLoadWithRetry';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { feedHandlers } from '../feedHandlers';
import type { FeedPost, FeedTag } from '../records';
import { rememberShopper } from '../service/contentCache';
import { type Subscription, subscribe } from '../service/eventBus';
import { feedLoader } from '../services';

/** The app's function that changes content before it is shown. */
export type TransformContent<T> = (content: readonly T[]) => readonly T[] | Promise<readonly T[]>;

export type FeedSource = {
  /** The tags that the feed's posts are selected by. */
  tags?: string | readonly string[];
  /** The slug or id of the initially selected tag. */
  initialTag?: string;
  transformContent?: TransformContent<FeedPost>;
  /** While false, changed attributes of the shopper don't reload the feed. It reloads once it is visible. */
  isVisible?: boolean;
  /** Called on pull-to-refresh, or when the shopper presses a tag. */
  onRefresh?: () => void;
};

/** The shopper's attributes often change several times in a row. One load covers all changes within this time. */
const BURST_MS = 50;

/** The maximum time that a feed with cached posts waits for the shopper's attributes. */
const ATTRIBUTES_TIMEOUT_MS = 2000;

/** Unchanged posts are not rendered again. */
const areEqual = (posts: readonly FeedPost[], otherPosts: readonly FeedPost[]): boolean =>
  posts.length === otherPosts.length && JSON.stringify(posts) === JSON.stringify(otherPosts);

/** Returns a feed's posts and tags. They reload whenever the shopper's attributes change. */
export function useFeed(
  /** 1 is the list of posts, 2 the magazine. */
  messageTypeId: number,
  { initialTag, isVisible = true, onRefresh, tags, transformContent }: FeedSource,
) {
  const componentName = messageTypeId === 2 ? 'TarvikStacked' : 'TarvikFeed';
  const [posts, setPosts] = useState<readonly FeedPost[]>([]);
  const [availableTags, setTags] = useState<readonly FeedTag[]>([]);
  const [isLoading, setLoading] = useState(true);
  const [isCached, setCached] = useState(false);
  const [isRefreshing, setRefreshing] = useState(false);
  const selectedTag = useRef<string>(undefined);
  /** When the visible posts were requested. */
  const postsRequestedAt = useRef(0);

  const load = async (isForced: boolean): Promise<LoadOutcome> => {
    const requestedAt = performance.now();
    const filter = selectedTag.current;
    const isSameShopper = rememberShopper();
    const isStale = () =>
      filter !== selectedTag.current || requestedAt < postsRequestedAt.current || !isSameShopper();
    const failure = await feedLoader.fetchDiscover({
      filter,
      initialTag,
      isForced,
      isStale,
      messageTypeId,
      async setPosts(content) {
        const transformed = await applyTransform(content, transformContent, componentName);
        if (isStale()) return;
        // A response without posts counts as failed, and an earlier one that is still pending may have some.
        if (transformed.length > 0) postsRequestedAt.current = requestedAt;
        setPosts((current) => (areEqual(current, transformed) ? current : transformed));
      },
      setTags,
      tags,
    });
    setLoading(false);
    return postsRequestedAt.current >= requestedAt ? 'done' : { failure };
  };
  const { loadNow, loadSoon } = useLoadWithRetry(load, isVisible);
  const reload = useEffectEvent(loadNow);
  const loadWhenVisible = useEffectEvent(loadSoon);
  /** Shows the cached posts, and returns whether there are any. */
  const showCachedPosts = useEffectEvent(async () => {
    const isSameShopper = rememberShopper();
    const stored = initialTag ? [] : await feedLoader.readCached({ messageTypeId, tags });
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
    availableTags,
    initialTag: availableTags.find(({ id, slug }) => initialTag && [slug, id].includes(initialTag))?.id,
    /** Whether cached posts are visible while the feed loads. */
    isCached,
    isLoading,
    isRefreshing,
    posts,
    /** Loads from the service, bypassing the cache. A pressed tag filters the feed from then on. */
    async refresh(tagId?: string) {
      if (tagId) selectedTag.current = tagId;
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
