type FeedParams = { discoverFeedTabIndex?: unknown; initialTabIndex?: unknown };

/** The feed that the app's home shows: 0 is the magazine, 1 is For You. Links give the number as text. */
export const getFeedIndex = ({ discoverFeedTabIndex, initialTabIndex }: FeedParams = {}): 0 | 1 =>
  Number(discoverFeedTabIndex ?? initialTabIndex) === 1 ? 1 : 0;
