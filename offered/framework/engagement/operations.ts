import { userPreferencesService } from '@framework/engagement/blocks/dashboard/itemStatuses';
import { serializeAttributesForFeeds } from '@framework/engagement/service/feedAttributes';
import { formatFields, plausibleService } from '@framework/engagement/service/PlausibleService';
import { TarvikService } from '@framework/engagement/service/TarvikService';
import { env } from '@framework/env/env';
import { FullEngagementService, type ProductFetcher } from './FullEngagementService';

/* The feed's operations that an app can call without a visible feed. */

const { appId, baseURL } = env.engagementFeeds;
export const fullEngagementService = new FullEngagementService({ appId, baseURL });

/** Fetches products recommended to the shopper, selected by the service or by the given function. */
export async function fetchRecommendedProducts(fetchContent?: ProductFetcher) {
  await fullEngagementService.getProfile();
  const products = await fullEngagementService.fetchPersonalizedFeed(
    TarvikService.userAttributes,
    fetchContent,
  );
  if (!products) throw new Error('The response contains no products.');
  return products;
}

/** Fetches the tags of a feed's posts. The service sends them only with the posts. */
export async function fetchTags(feedTags?: string | readonly string[]) {
  await fullEngagementService.getProfile();
  const attributes = JSON.stringify(serializeAttributesForFeeds(TarvikService.userAttributes));
  return (await fullEngagementService.fetchContent({ attributes, tags: feedTags })).tags;
}

type Revenue = { amount: string; currency?: string };

/** Reports a sale. */
export const trackConversion = (revenue: Revenue, properties: Readonly<Record<string, unknown>> = {}) =>
  plausibleService.trackEvent('sales', formatFields(properties), { revenue });

/** Saves the shopper's choice for a card of the dashboard. */
export const setUserPreference = userPreferencesService.setUserPreference.bind(userPreferencesService);
