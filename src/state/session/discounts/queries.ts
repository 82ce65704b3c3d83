/*
 * Reads both answers under fixed query keys, through hooks for screens and, for the features, also
 * through a plain fetch. Hook and fetch share one key and one reader, and so one cached answer.
 * refetchDiscounts spells out the same key parts itself, so a key changed here has to change there
 * too.
 */
import type { SpecialFeature } from '@/backend/records/records.generated';
import { customerMetafieldsIdentifiers } from '@/commerce/storefront/metafields';
import { ONE_MINUTE_IN_MS } from '@/core/constants';
import { arrayToKeyRecord } from '@/core/utilities/records';
import { type FetchOptions, fetchQuery } from '@/state/query/fetchQuery';
import { useCustomQuery } from '@/state/query/useCustomQuery';
import { openCustomerAccount } from '@/state/session/account/openCustomerAccount';

/** What decides on a customer's discounts: the back-end's special features and the customer's metafields. */

const FEATURES_KEY = ['vosk', 'special-features'];
const METAFIELDS_KEY = ['shopify', 'customer-metafields'];
const RETRIES = 3;

async function readSpecialFeatures() {
  // Imported on the first read, so that loading these hooks doesn't bring in the back-end client.
  const { loyaltyDataSourcePromise } = await import('@/backend/loyalty/loyaltyDataSource');
  return (await loyaltyDataSourcePromise).getSpecialFeatures();
}

const readCustomerMetafields = async () =>
  (await openCustomerAccount()).fetchCustomerMetafields(customerMetafieldsIdentifiers);

export const useSpecialFeaturesQuery = () =>
  useCustomQuery(FEATURES_KEY, readSpecialFeatures, { retry: RETRIES });

export const fetchSpecialFeatures = ({ refetch }: Pick<FetchOptions<unknown>, 'refetch'> = {}) =>
  fetchQuery(FEATURES_KEY, readSpecialFeatures, { refetch });

export const useCustomerMetafieldsQuery = () =>
  useCustomQuery(METAFIELDS_KEY, readCustomerMetafields, { retry: RETRIES, staleTime: 2 * ONE_MINUTE_IN_MS });

/** Empty for those who get no discounts. */
export function useCustomerDiscountFeature(): Partial<SpecialFeature> {
  const { data } = useSpecialFeaturesQuery();
  // Until the features have loaded, the list is undefined and the record has no DISCOUNT, so
  // callers get an empty object rather than undefined.
  const features = arrayToKeyRecord(data?.specialFeatures?.specialFeatures, ({ feature }) => feature);
  return features.DISCOUNT ?? {};
}
