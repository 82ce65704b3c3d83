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
};

/** Much becomes known of a shopper at once. */
const BURST_MS = 50;

/** Posts that come again as they were are not drawn again. */
const isSame = (posts: readonly FeedPost[], others: readonly FeedPost[]): boolean =>
  posts.length === others.length && JSON.stringify(posts) === JSON.stringify(others);

/** A feed's posts and tags. They are loaded anew whenever the shopper has become another to the feed. */
export function useFeed(
  { awaitReader, fetches }: Pick<FeedParts, 'awaitReader' | 'fetches'>,
  messageTypeId: number,
  { initialTag, tags, transformContent }: FeedSource,
) {
  const [posts, setPosts] = useState<readonly FeedPost[]>([]);
  const [availableTags, setTags] = useState<readonly FeedTag[]>([]);
  const [isLoading, setLoading] = useState(true);
  const [isKept, setKept] = useState(false);
  const [isRefreshing, setRefreshing] = useState(false);
  const chosenTag = useRef<string>(undefined);

  const load = async (isForced: boolean) => {
    const filter = chosenTag.current;
    const isReaderThere = followReader();
    const isOutdated = () => filter !== chosenTag.current || !isReaderThere();
    await fetches.fetchDiscover({
      filter,
      initialTag,
      isForced,
      isOutdated,
      messageTypeId,
      async setPosts(content) {
        const transformed = await applyTransform(content, transformContent);
        if (!isOutdated()) setPosts((current) => (isSame(current, transformed) ? current : transformed));
      },
      setTags,
      tags,
    });
    setLoading(false);
  };

  const loadAnew = useEffectEvent(() => load(false));
  const showKept = useEffectEvent(async () => {
    const isReaderThere = followReader();
    const kept = initialTag ? [] : await fetches.readKept({ messageTypeId, tags });
    if (kept.length === 0) return;
    const content = await applyTransform(kept, transformContent);
    if (!isReaderThere()) return;
    // What is new may have come before it.
    setPosts((current) => (current.length > 0 ? current : content));
    setKept(true);
  });
  const findReader = useEffectEvent(() => awaitReader?.());
  useEffect(() => {
    let timer: ReturnType<typeof setTimeout> | undefined;
    let isHeld = false;
    let isOver = false;
    const loadSoon = () => {
      clearTimeout(timer);
      if (!isHeld && !isOver) timer = setTimeout(loadAnew, BURST_MS);
    };
    const wait = async (reader: Promise<void>) => {
      isHeld = true;
      await reader;
      isHeld = false;
      loadSoon();
    };
    showKept();
    const reader = findReader();
    if (reader) wait(reader);
    else loadAnew();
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
      await load(true);
      setRefreshing(false);
    },
  };
}
