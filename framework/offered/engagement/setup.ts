/** The client and the post renderer, for apps that build their own feeds. */
export { EngagementCompGhost } from '@framework/engagement/containers/EngagementCompGhost';
export { EngagementService } from '@framework/engagement/service/EngagementService';
export { EngagementComp } from './EngagementComp';
export { registerCustomBlocks } from './registerCustomBlocks';
export { useAnalyticsEvent } from './useAnalyticsEvent';
