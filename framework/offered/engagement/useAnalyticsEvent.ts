import { CardContext, EngagementContext } from '@framework/engagement/render/contexts';
import { plausibleService } from '@framework/engagement/services';
import { useContext } from 'react';

/** Lets a block report clicks, each with its post and feed. */
export function useAnalyticsEvent() {
  const { feedType = '', id, name } = useContext(EngagementContext);
  const card = useContext(CardContext);
  const post = { feedType, postId: card.id || id || '', postTitle: card.name || name || '' };
  return {
    trackEvent: (event: Readonly<Record<string, unknown>>): void =>
      plausibleService.trackClickEvent({ ...event, ...post }),
  };
}
