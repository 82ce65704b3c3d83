/** The client and the post renderer, for apps that build their own feeds. */
export { EngagementCompGhost } from '@framework/engagement/containers/EngagementCompGhost';
export { EngagementService } from '@framework/engagement/service/EngagementService';
export { initEngagement, initEngagement as default } from '@framework/engagement/service/initEngagement';
export { useAnalyticsEvent } from './useAnalyticsEvent';
