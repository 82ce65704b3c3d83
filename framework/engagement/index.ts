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

export { TarvikError };

/**
 * Sets up an app's feed; call it once. The shopper's attributes can be set from then on; the code that loads and
 * renders content is loaded with the first visible feed.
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
  /** Wraps an operation so that it can be called from the start, and runs once the feed's code has loaded. */
  const deferred =
    <A extends readonly unknown[], R>(getOperation: (operations: Operations) => (...args: A) => R) =>
    async (...args: A) =>
      getOperation((await load()).operations)(...args);
  return {
    EngagementService: {
      fetchPersonalizedFeed: deferred((operations) => operations.fetchPersonalizedFeed),
      getEventQueue: deferred((operations) => operations.getEventQueue),
      getEvents: deferred((operations) => operations.getEvents),
      trackEvent: deferred((operations) => operations.trackEvent),
    },
    setUserPreference: deferred((operations) => operations.setUserPreference),
    trackConversion: deferred((operations) => operations.trackConversion),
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
