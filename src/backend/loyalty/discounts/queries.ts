import { openProgram } from '@/backend/loyalty/openProgram';
import { openCustomerAccount } from '@/commerce/customer-account/openCustomerAccount';
import { customerMetafieldsIdentifiers } from '@/commerce/storefront/metafields';
import { ONE_MINUTE_IN_MS } from '@/core/constants';
import type { SpecialFeature } from '@/records/loyalty/records.generated';
import { type FetchOptions, fetchQuery } from '@/state/query/fetchQuery';
import { useCustomQuery } from '@/state/query/useCustomQuery';
import { getDiscountFeature, SPECIAL_FEATURES_KEY } from './specialFeatures';

/** Queries for a customer's discounts: the back-end's special features and the customer's metafields at the shop. */

const RETRIES = 3;

const readSpecialFeatures = async () => (await openProgram()).getSpecialFeatures();

const readCustomerMetafields = async () =>
  (await openCustomerAccount()).fetchCustomerMetafields(customerMetafieldsIdentifiers);

export const useSpecialFeaturesQuery = () =>
  useCustomQuery(SPECIAL_FEATURES_KEY, readSpecialFeatures, { retry: RETRIES });

export const fetchSpecialFeatures = ({ refetch }: Pick<FetchOptions<unknown>, 'refetch'> = {}) =>
  fetchQuery(SPECIAL_FEATURES_KEY, readSpecialFeatures, { refetch });

export const useCustomerMetafieldsQuery = () =>
  useCustomQuery(['shopify', 'customer-metafields'], readCustomerMetafields, {
    retry: RETRIES,
    staleTime: 2 * ONE_MINUTE_IN_MS,
  });

export const useCustomerDiscountFeature = (): Partial<SpecialFeature> =>
  getDiscountFeature(useSpecialFeaturesQuery().data);
