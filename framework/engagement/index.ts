import { lazyComponent } from '@platform/network/lazyComponent';
import type { FeedConfig } from './FeedConfig';
import type { TarvikDeeplinkProps } from './feeds/TarvikDeeplink';
import type { TarvikFeedProps } from './feeds/TarvikFeed';
import type { TarvikStoryProps } from './feeds/TarvikStory';
import type { TarvikTikTokProps } from './feeds/TarvikTikTok';
import { loadPortals } from './portals';
import { type FeedAnalyticsRecord, Reporters } from './service/Reporters';
import { TarvikError } from './service/TarvikError';
import { TarvikService } from './service/TarvikService';

export { useAnalyticsEvent } from './render/useAnalyticsEvent';
export { TarvikError };

/**
 * Sets up an app's feed, once. The shopper's attributes can be given from then on; the code that loads and renders
 * content comes with the first visible feed.
 */
export default function Tarvik(config: FeedConfig) {
  const { appId, handleAnalytics, handleError } = config;
  const reporters = new Reporters(
    handleError ?? (() => {}),
    ({ action, eventID, postID, title, url }: FeedAnalyticsRecord) =>
      handleAnalytics?.(postID || null, title || null, action || null, url || null, eventID || null),
  );
  if (!appId) reporters.reportError(TarvikError.NO_APP_ID);
  for (const subscription of reporters.listen()) TarvikService.registerEventSubscriber(subscription);

  type Components = ReturnType<typeof import('./feeds/createComponents').createComponents>;
  let components: Components | undefined;
  const load = async (): Promise<Components> => {
    const [{ createComponents }] = await Promise.all([import('./feeds/createComponents'), loadPortals()]);
    components ??= createComponents(config, TarvikService, reporters);
    return components;
  };
  type Operations = Components['operations'];
  /** An operation that can be called from the start, and runs once the feed's parts are there. */
  const late =
    <A extends readonly unknown[], R>(find: (operations: Operations) => (...args: A) => R) =>
    async (...args: A) =>
      find((await load()).operations)(...args);
  return {
    EngagementService: {
      fetchPersonalizedFeed: late((operations) => operations.fetchPersonalizedFeed),
      getEventQueue: late((operations) => operations.getEventQueue),
      getEvents: late((operations) => operations.getEvents),
      trackEvent: late((operations) => operations.trackEvent),
    },
    setUserPreference: late((operations) => operations.setUserPreference),
    trackConversion: late((operations) => operations.trackConversion),
    TarvikDeeplink: lazyComponent<TarvikDeeplinkProps>(async () => ({
      default: (await load()).TarvikDeeplink,
    })),
    TarvikFeed: lazyComponent<TarvikFeedProps>(async () => ({ default: (await load()).TarvikFeed })),
    TarvikService,
    TarvikStacked: lazyComponent<TarvikFeedProps>(async () => ({ default: (await load()).TarvikStacked })),
    TarvikTikTok: lazyComponent<TarvikTikTokProps>(async () => ({ default: (await load()).TarvikTikTok })),
    TarvikStory: lazyComponent<TarvikStoryProps>(async () => ({ default: (await load()).TarvikStory })),
  };
}
