/** The client and the post renderer, for apps that build their own feeds. */
export { EngagementCompGhost } from '../containers/EngagementCompGhost';
export { EngagementService } from '../service/EngagementService';
export { initEngagement, initEngagement as default } from '../service/initEngagement';
export { useAnalyticsEvent } from './useAnalyticsEvent';
