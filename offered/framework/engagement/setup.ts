/** The client and the post renderer, for apps that build their own feeds. */
export { EngagementCompGhost } from '@framework/engagement/feeds/EngagementCompGhost';

export { EngagementComp } from './EngagementComp';
export { FullEngagementService } from './FullEngagementService';
export { registerCustomBlocks } from './registerCustomBlocks';
export { useAnalyticsEvent } from './useAnalyticsEvent';
