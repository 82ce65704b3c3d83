import { lazyComponent } from '@platform/network/lazyComponent';
import type { TarvikFeedProps } from './feeds/TarvikFeed';
import type { TarvikStoryProps } from './feeds/TarvikStory';
import { loadPortals } from './portals';

/* The feed's components. The code that loads and renders content is loaded with the first visible one. */

const loadFeeds = async () => {
  const [feeds] = await Promise.all([import('./feeds/feeds'), loadPortals()]);
  return feeds;
};

export const TarvikFeed = lazyComponent<TarvikFeedProps>(async () => ({
  default: (await loadFeeds()).TarvikFeed,
}));

export const TarvikStacked = lazyComponent<TarvikFeedProps>(async () => ({
  default: (await loadFeeds()).TarvikStacked,
}));

export const TarvikStory = lazyComponent<TarvikStoryProps>(async () => ({
  default: (await loadFeeds()).TarvikStory,
}));
