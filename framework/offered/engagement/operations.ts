import type { ProductFetcher } from '@framework/engagement/service/EngagementService';
import { TarvikService } from '@framework/engagement/service/TarvikService';
import { engagementService, plausibleService, userPreferencesService } from '@framework/engagement/services';

/* The feed's operations that an app can call without a visible feed. */

/** Fetches products recommended to the shopper, selected by the service or by the given function. */
export async function fetchRecommendedProducts(fetchContent?: ProductFetcher) {
  await engagementService.getProfile();
  const products = await engagementService.fetchPersonalizedFeed(TarvikService.userAttributes, fetchContent);
  if (!products) throw new Error('The response contains no products.');
  return products;
}

/** Reports a sale. */
export const trackConversion = plausibleService.trackConversionEvent.bind(plausibleService);

/** Saves the shopper's choice for a card of the dashboard. */
export const setUserPreference = userPreferencesService.setUserPreference.bind(userPreferencesService);

/** Loads the profile of a shopper who signs in to the feed. */
export const setUserID = (userID: string) => engagementService.getProfile(userID, true);
