import { type Outcome, useLoadWithRetry } from '@framework/http/useLoadWithRetry';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import type { FeedPost, FeedTag } from '../records';
import { followReader } from '../service/contentCache';
import { type Subscription, subscribe } from '../service/deviceEvents';
import type { TarvikParts } from './TarvikContent';

/** The app's function that changes content before it is shown. */
export type TransformContent<T> = (content: readonly T[]) => readonly T[] | Promise<readonly T[]>;

export type FeedSource = {
  /** The tags that the feed's posts are selected by. */
  tags?: string | readonly string[];
  /** The slug or id of a tag that is selected until the shopper chooses another. */
  initialTag?: string;
  transformContent?: TransformContent<FeedPost>;
  /** While this is false, changes of the shopper's attributes load nothing. The feed catches up once it is visible. */
  isVisible?: boolean;
  /** Called when the shopper pulls to refresh, or presses a tag. */
  onRefresh?: () => void;
};

/** A shopper's attributes often change several times in a row. One load covers all changes within this time. */
const BURST_MS = 50;

/** The longest that a feed with kept posts waits for the shopper's attributes. */
const ATTRIBUTES_TIMEOUT_MS = 2000;

/** Posts that come again as they were are not rendered again. */
const isSame = (posts: readonly FeedPost[], others: readonly FeedPost[]): boolean =>
  posts.length === others.length && JSON.stringify(posts) === JSON.stringify(others);

/** A feed's posts and tags. They load again whenever the shopper's attributes change. */
export function useFeed(
  { fetches, isReaderComing = () => false }: Pick<TarvikParts, 'fetches' | 'isReaderComing'>,
  messageTypeId: number,
  { initialTag, isVisible = true, onRefresh, tags, transformContent }: FeedSource,
) {
  const component = messageTypeId === 2 ? 'TarvikStacked' : 'TarvikFeed';
  const [posts, setPosts] = useState<readonly FeedPost[]>([]);
  const [availableTags, setTags] = useState<readonly FeedTag[]>([]);
  const [isLoading, setLoading] = useState(true);
  const [isKept, setKept] = useState(false);
  const [isRefreshing, setRefreshing] = useState(false);
  const selectedTag = useRef<string>(undefined);
  /** When the visible posts were requested. */
  const shownFrom = useRef(0);

  const load = async (isForced: boolean): Promise<Outcome> => {
    const requestedAt = performance.now();
    const filter = selectedTag.current;
    const isReaderThere = followReader();
    const isStale = () =>
      filter !== selectedTag.current || requestedAt < shownFrom.current || !isReaderThere();
    const failure = await fetches.fetchDiscover({
      filter,
      initialTag,
      isForced,
      isStale,
      messageTypeId,
      async setPosts(content) {
        const transformed = await applyTransform(content, transformContent, component);
        if (isStale()) return;
        // A response without posts has failed, and an earlier one that is still on its way may have some.
        if (transformed.length > 0) shownFrom.current = requestedAt;
        setPosts((current) => (isSame(current, transformed) ? current : transformed));
      },
      setTags,
      tags,
    });
    setLoading(false);
    return shownFrom.current >= requestedAt ? 'done' : { failure };
  };
  const { loadNow, loadSoon } = useLoadWithRetry(load, isVisible);
  const loadAnew = useEffectEvent(loadNow);
  const loadWhenSeen = useEffectEvent(loadSoon);
  /** Shows the posts that the device has kept, and returns whether there are any. */
  const showKept = useEffectEvent(async () => {
    const isReaderThere = followReader();
    const kept = initialTag ? [] : await fetches.readKept({ messageTypeId, tags });
    if (kept.length === 0) return false;
    const content = await applyTransform(kept, transformContent, component);
    if (!isReaderThere()) return false;
    // New posts may have come before the kept ones.
    setPosts((current) => (current.length > 0 ? current : content));
    setKept(true);
    return true;
  });
  const isComing = useEffectEvent(isReaderComing);
  useEffect(() => {
    let isOver = false;
    let timer: ReturnType<typeof setTimeout> | undefined;
    let subscription: Subscription | undefined;
    const deadline = performance.now() + ATTRIBUTES_TIMEOUT_MS;
    const loadSoon = ({ isAsked } = { isAsked: false }) => {
      clearTimeout(timer);
      const wait = isComing() ? deadline - performance.now() : 0;
      timer = setTimeout(() => loadWhenSeen(isAsked), Math.max(wait, BURST_MS));
    };
    const begin = async () => {
      const hasKept = await showKept().catch(() => false);
      if (isOver) return;
      // Kept posts are rendered first. New ones would hold up a slow phone, and posts selected without the shopper's
      // attributes would replace those that the shopper saw last.
      if (hasKept) loadSoon();
      else loadAnew();
      // Attributes that have changed before are in the first load.
      subscription = subscribe('attributesChanged', loadSoon);
    };
    begin();
    return () => {
      isOver = true;
      clearTimeout(timer);
      subscription?.remove();
    };
  }, []);

  return {
    availableTags,
    initialTag: availableTags.find(({ id, slug }) => initialTag && [slug, id].includes(initialTag))?.id,
    /** Whether posts from the last time are visible while the feed loads. */
    isKept,
    isLoading,
    isRefreshing,
    posts,
    /** Loads from the service, whatever the device has kept. A pressed tag filters the feed from then on. */
    async refresh(tagId?: string) {
      if (tagId) selectedTag.current = tagId;
      setRefreshing(true);
      onRefresh?.();
      await loadNow(true);
      setRefreshing(false);
    },
  };
}

/** Applies the `transform` that the app gave a component. If that fails, the content is shown as it came. */
export async function applyTransform<T>(
  content: readonly T[],
  transform: TransformContent<T> | undefined,
  component: string,
  fallback = 'Displaying current content as posts',
): Promise<readonly T[]> {
  try {
    return transform ? await transform(content) : content;
  } catch (error) {
    console.warn(
      `Uncaught exception occurred in 'transformContent' of '${component}'. This may lead to unintended behavior. Please handle errors within the provided 'transformContent' function.`,
    );
    console.error(`Error transforming '${component}' content. ${fallback}`, error);
    return content;
  }
}
