type FeedParams = { discoverFeedTabIndex?: unknown; initialTabIndex?: unknown };

/** Which of its feeds the app's home shows: the magazine (0) or For You (1). A link brings the number as text. */
export const getFeedIndex = ({ discoverFeedTabIndex, initialTabIndex }: FeedParams = {}): 0 | 1 =>
  Number(discoverFeedTabIndex ?? initialTabIndex) === 1 ? 1 : 0;
