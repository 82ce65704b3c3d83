import type { FeedHandlers } from '@framework/engagement/feedHandlers';
import { sendAnalyticsEvent } from '@/reports/analytics/events';

/** Reports opened stories and followed links in the feed. */
export const reportToAnalytics: FeedHandlers['handleAnalytics'] = (
  post_id,
  post_title,
  action,
  url,
  event_id,
) => {
  const event = { post_id, post_title, event_id };
  if (action === 'story') {
    const screen = `discover/${post_id}`;
    sendAnalyticsEvent({
      eventType: 'screen_view',
      screen_name: screen,
      screen_class: screen,
      ...event,
    });
  }
  if (action === 'deep-link') {
    sendAnalyticsEvent({ eventType: 'for_you_deeplink', url, ...event });
  }
};
