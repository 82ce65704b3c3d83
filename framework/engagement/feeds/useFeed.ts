import { useEffect, useEffectEvent, useRef, useState } from 'react';
import type { FeedPost, FeedTag } from '../records';
import { followReader } from '../service/contentCache';
import { subscribe } from '../service/deviceEvents';
import type { FeedParts } from './FeedParts';
import { applyTransform, type TransformContent } from './transformContent';

export type FeedSource = {
  /** What the feed is made of. */
  tags?: string | readonly string[];
  /** The slug or id of a tag that is chosen until the shopper chooses another. */
  initialTag?: string;
  transformContent?: TransformContent<FeedPost>;
  /** Otherwise it loads what has become known of the shopper once it is seen. */
  isOnShow?: boolean;
  /** Called as the shopper asks for what is new. */
  onRefresh?: () => void;
};

/** Much becomes known of a shopper at once. */
const BURST_MS = 50;

/** How long the reader is waited for. */
const PATIENCE_MS = 2000;

/** Posts that come again as they were are not drawn again. */
const isSame = (posts: readonly FeedPost[], others: readonly FeedPost[]): boolean =>
  posts.length === others.length && JSON.stringify(posts) === JSON.stringify(others);

/** A feed's posts and tags. They are loaded anew whenever the shopper has become another to the feed. */
export function useFeed(
  { fetches, isReaderComing = () => false }: Pick<FeedParts, 'fetches' | 'isReaderComing'>,
  messageTypeId: number,
  { initialTag, isOnShow = true, onRefresh, tags, transformContent }: FeedSource,
) {
  const [posts, setPosts] = useState<readonly FeedPost[]>([]);
  const [availableTags, setTags] = useState<readonly FeedTag[]>([]);
  const [isLoading, setLoading] = useState(true);
  const [isKept, setKept] = useState(false);
  const [isRefreshing, setRefreshing] = useState(false);
  const chosenTag = useRef<string>(undefined);
  /** When the posts on show were asked for. */
  const shownFrom = useRef(0);
  /** Whether it is to be loaded when it is next seen. */
  const isDue = useRef(false);

  const load = async (isForced: boolean) => {
    const askedAt = performance.now();
    isDue.current = false;
    const filter = chosenTag.current;
    const isReaderThere = followReader();
    const isOutdated = () => filter !== chosenTag.current || askedAt < shownFrom.current || !isReaderThere();
    await fetches.fetchDiscover({
      filter,
      initialTag,
      isForced,
      isOutdated,
      messageTypeId,
      async setPosts(content) {
        const transformed = await applyTransform(content, transformContent);
        if (isOutdated()) return;
        // Without posts it has failed, and an earlier answer may still have some.
        if (transformed.length > 0) shownFrom.current = askedAt;
        setPosts((current) => (isSame(current, transformed) ? current : transformed));
      },
      setTags,
      tags,
    });
    // Nothing has come.
    if (shownFrom.current < askedAt) isDue.current = true;
    setLoading(false);
  };

  const loadAnew = useEffectEvent(() => load(false));
  const loadWhenSeen = useEffectEvent(() => {
    if (isOnShow) load(false);
    else isDue.current = true;
  });
  useEffect(() => {
    if (isOnShow && isDue.current) loadWhenSeen();
  }, [isOnShow]);
  /** Gives whether there is anything. */
  const showKept = useEffectEvent(async () => {
    const isReaderThere = followReader();
    const kept = initialTag ? [] : await fetches.readKept({ messageTypeId, tags });
    if (kept.length === 0) return false;
    const content = await applyTransform(kept, transformContent);
    if (!isReaderThere()) return false;
    // What is new may have come before it.
    setPosts((current) => (current.length > 0 ? current : content));
    setKept(true);
    return true;
  });
  const isComing = useEffectEvent(isReaderComing);
  useEffect(() => {
    let isOver = false;
    let timer: ReturnType<typeof setTimeout> | undefined;
    const deadline = performance.now() + PATIENCE_MS;
    const loadSoon = () => {
      clearTimeout(timer);
      const wait = isComing() ? deadline - performance.now() : 0;
      timer = setTimeout(loadWhenSeen, Math.max(wait, BURST_MS));
    };
    const begin = async () => {
      const kept = showKept().catch(() => false);
      // What is chosen for a stranger would take the place of what the reader saw last.
      const mayWait = isComing() && (await kept);
      if (isOver) return;
      if (mayWait) loadSoon();
      else loadAnew();
    };
    begin();
    const subscription = subscribe('attributesChanged', loadSoon);
    return () => {
      isOver = true;
      clearTimeout(timer);
      subscription.remove();
    };
  }, []);

  return {
    availableTags,
    initialTag: availableTags.find(({ id, slug }) => initialTag && [slug, id].includes(initialTag))?.id,
    /** Whether there is something from the last time to be looked at meanwhile. */
    isKept,
    isLoading,
    isRefreshing,
    posts,
    /** Past what the device has kept; by another tag, if one was pressed. */
    async refresh(tagId?: string) {
      if (tagId) chosenTag.current = tagId;
      setRefreshing(true);
      onRefresh?.();
      await load(true);
      setRefreshing(false);
    },
  };
}
