type FeedParams = { discoverFeedTabIndex?: unknown; initialTabIndex?: unknown };

/** Returns the visible feed of the app's home: 0 is the magazine, 1 is For You. Links contain it as a string. */
export const getFeedIndex = ({ discoverFeedTabIndex, initialTabIndex }: FeedParams = {}): 0 | 1 =>
  Number(discoverFeedTabIndex ?? initialTabIndex) === 1 ? 1 : 0;
