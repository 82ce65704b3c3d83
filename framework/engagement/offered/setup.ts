/** The client and the renderer of posts, for apps that build feeds of their own from them. */
export { EngagementCompGhost } from '../containers/EngagementCompGhost';
export { useAnalyticsEvent } from '../render/useAnalyticsEvent';
export { EngagementService } from '../service/EngagementService';
export { initEngagement, initEngagement as default } from '../service/initEngagement';
