import { useContext } from 'react';
import { CardContext, EngagementContext } from './contexts';

/** Reports a press on a block, with the post and the feed that it belongs to. */
export function useAnalyticsEvent() {
  const { feedType = '', id, name, plausibleService } = useContext(EngagementContext);
  const card = useContext(CardContext);
  return {
    trackEvent(event: Readonly<Record<string, unknown>>): void {
      const post = { postId: card.id || id || '', postTitle: card.name || name || '', feedType };
      plausibleService?.trackClickEvent({ ...event, ...post });
    },
  };
}
