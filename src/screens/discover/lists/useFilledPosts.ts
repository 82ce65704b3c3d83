import type { FeedItem, RenderFeedArgs } from '@framework/engagement/containers/FeedContext';
import { useState } from 'react';
import { isWidget } from './isWidget';
import { getHeight } from './knownHeights';

/**
 * The posts that can be drawn where they will stay. When the feed is opened for the first time, the heights of the app's
 * own widgets are not known yet: each of them holds back the posts below it until it has loaded.
 */
export function useFilledPosts<T extends FeedItem>({
  data,
  keyExtractor,
}: Pick<RenderFeedArgs<T>, 'data' | 'keyExtractor'>) {
  const [unfilled, setUnfilled] = useState(() =>
    data.filter((post) => isWidget(post) && getHeight(keyExtractor(post)) === undefined).map(keyExtractor),
  );
  const first = data.findIndex((post) => unfilled.includes(keyExtractor(post)));
  return {
    posts: first < 0 ? data : data.slice(0, first + 1),
    isFilling: (id: string) => unfilled.includes(id),
    fill: (id: string) => setUnfilled((ids) => ids.filter((other) => other !== id)),
    /** Draws all posts, since a widget takes too long. */
    giveUp: () => setUnfilled([]),
  };
}
