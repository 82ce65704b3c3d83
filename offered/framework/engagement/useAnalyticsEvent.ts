import { EngagementContext } from '@framework/engagement/render/contexts';
import { plausibleService } from '@framework/engagement/service/PlausibleService';
import { useContext } from 'react';

/** Lets a block report clicks, each with its post and feed. */
export function useAnalyticsEvent() {
  const { feedType = '', post } = useContext(EngagementContext);
  const source = { feedType, postId: post?.id || '', postTitle: post?.name || '' };
  return {
    trackEvent: (event: Readonly<Record<string, unknown>>): void =>
      plausibleService.trackClickEvent({ ...event, ...source }),
  };
}
