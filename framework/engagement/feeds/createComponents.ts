import { removeExpiredImages } from '@framework/engagement/blocks/image/imageCache';
import { bindProps } from '@framework/engagement/render/bindProps';
import { env } from '@framework/env/env';
import { FontLoaderService } from '../extensions/FontLoaderService';
import { GlobalAppSettingsService } from '../extensions/GlobalAppSettingsService';
import { PlausibleService } from '../extensions/PlausibleService';
import { UserPreferencesService } from '../extensions/UserPreferencesService';
import type { FeedConfig } from '../FeedConfig';
import { FeedLoader } from '../service/FeedLoader';
import { initEngagement } from '../service/initEngagement';
import type { Reporters } from '../service/Reporters';
import type { FeedService } from '../service/TarvikService';
import { toRendererHandlers } from './appHandlers';
import type { TarvikDependencies } from './TarvikContent';
import { TarvikDeeplink, type TarvikDeeplinkProps } from './TarvikDeeplink';
import { TarvikFeed, type TarvikFeedProps } from './TarvikFeed';
import { TarvikStory, type TarvikStoryProps } from './TarvikStory';
import { TarvikTikTok, type TarvikTikTokProps } from './TarvikTikTok';

type SharedProps = { dependencies: TarvikDependencies };

/** Creates the components and services of all feeds and stories, when the first of them is rendered. */
export function createComponents(config: FeedConfig, service: FeedService, reporters: Reporters) {
  const { appId = '', createAppId, createEnvironment, handleModalOpen } = config;
  const baseURL = config.apiURL || env.engagementFeeds.baseURL;
  removeExpiredImages().catch(console.error);
  const settings = new GlobalAppSettingsService(appId, baseURL);
  const plausibleService = new PlausibleService(appId, settings, {
    // The local services accept events from developers' machines, too.
    trackLocalHost: /\/\/[\w.-]*localhost\b/.test(env.engagement.eventsURL),
  });
  const userPreferencesService = new UserPreferencesService(appId, baseURL);
  const { EngagementComp, engagementService } = initEngagement({
    ...toRendererHandlers(plausibleService, config),
    appId,
    baseURL,
    cacheTTL: 0,
    cacheTTLMinutes: config.cacheTTLMinutes,
    components: config.layoutComponents,
    createEnvironment,
    handleAttributeChange(attributes) {
      service.userAttributes = attributes;
    },
    handleBackPress: config.handleCloseStory,
    handleModalOpen: ({ identifier, tag }) => handleModalOpen?.([identifier, tag].filter(Boolean).join('&')),
    plausibleService,
    portalComponents: config.portalComponents,
    useHTTPCache: config.useHTTPCache,
    userPreferencesService,
  });
  service.loadProfile = (userID) => void engagementService.getProfile(userID, true);
  // The shopper may have signed in before the first feed was rendered.
  if (service.userID) service.loadProfile(service.userID);
  const dependencies: TarvikDependencies = {
    EngagementComp,
    feedLoader: new FeedLoader(engagementService, service, reporters, config.mapPersonalizedFeedProfile),
    fonts: new FontLoaderService(settings, createEnvironment, createAppId),
    areAttributesLoading: config.areAttributesLoading,
    plausibleService,
    reporters,
    service,
    settings,
  };
  return {
    /** The feed's operations that an app can call without a visible feed. */
    operations: {
      /** Fetches products recommended to the shopper. */
      fetchPersonalizedFeed: dependencies.feedLoader.fetchProductRecommendations.bind(
        dependencies.feedLoader,
      ),
      getEventQueue: engagementService.getEventQueue,
      getEvents: engagementService.getEvents,
      setUserPreference: userPreferencesService.setUserPreference.bind(userPreferencesService),
      trackConversion: plausibleService.trackConversionEvent.bind(plausibleService),
      trackEvent: engagementService.trackEvent.bind(engagementService),
    },
    TarvikDeeplink: bindProps<SharedProps, TarvikDeeplinkProps>(TarvikDeeplink, { dependencies }),
    TarvikFeed: bindProps<SharedProps & { stacked: boolean }, TarvikFeedProps>(TarvikFeed, {
      dependencies,
      stacked: false,
    }),
    TarvikStacked: bindProps<SharedProps & { stacked: boolean }, TarvikFeedProps>(TarvikFeed, {
      dependencies,
      stacked: true,
    }),
    TarvikTikTok: bindProps<SharedProps, TarvikTikTokProps>(TarvikTikTok, { dependencies }),
    TarvikStory: bindProps<SharedProps, TarvikStoryProps>(TarvikStory, { dependencies }),
  };
}
