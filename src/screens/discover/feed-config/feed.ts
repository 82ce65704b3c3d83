import { type PressedPost, registerFeedHandlers } from '@framework/engagement/feedHandlers';
import type { TarvikFeedProps } from '@framework/engagement/feeds/TarvikFeed';
import type { TarvikStoryProps } from '@framework/engagement/feeds/TarvikStory';
import { lazyComponent } from '@platform/network/lazyComponent';
import { logSentryError } from '@/core/logging/crashReports';
import { getDataFromError } from '@/core/logging/dataFromError';
import { AsyncStorageKeys } from '@/core/storage/keys';
import { i18n, keys } from '@/i18n/i18n';
import { sendAnalyticsEvent } from '@/reports/analytics/events';
import { getTarvikUserAttributes } from '@/reports/attributes/userAttributes';
import { authStatusSelector } from '@/state/selectors/auth';
import { store } from '@/state/store';

/* The feed's components, which load with the first visible one, and what they use of the app. */

export const TarvikFeed = lazyComponent<TarvikFeedProps>(async () => ({
  default: (await import('./loadedFeeds')).TarvikFeed,
}));

export const TarvikStory = lazyComponent<TarvikStoryProps>(async () => ({
  default: (await import('./loadedFeeds')).TarvikStory,
}));

/** Returns the fields of an analytics event about a post. */
const toEvent = ({ id, name, tag }: PressedPost) => ({
  post_id: id || null,
  post_title: name || null,
  event_id: tag || null,
});

registerFeedHandlers({
  reportStory(post) {
    const event = toEvent(post);
    const screen = `discover/${event.post_id}`;
    sendAnalyticsEvent({ eventType: 'screen_view', screen_name: screen, screen_class: screen, ...event });
  },
  reportLink: (post, url) => sendAnalyticsEvent({ eventType: 'for_you_deeplink', url, ...toEvent(post) }),
  handleError: (failure) => logSentryError(failure, 'FETCH_FEED_ERROR', { data: getDataFromError(failure) }),
  // The tier is the last attribute of a signed-in member to arrive.
  areAttributesLoading: () =>
    authStatusSelector(store.getState()) === 'authenticated' && getTarvikUserAttributes().Tier === undefined,
  getLanguage: () => i18n.currentLocale(),
  translate: (word) => i18n.string(keys.feed[word]),
  ZoomView: lazyComponent(async () => ({
    default: (await import('@/components/ui/ImageZoomModal/ImageZoomModal')).ImageZoomModal,
  })),
  storageKeys: Object.values(AsyncStorageKeys),
});
