import { requestVosk } from '@/backend/client/requestVosk';
import { fetchCustomerMetafields } from '@/commerce/customer-account/customerAccount';
import { customerMetafieldsIdentifiers } from '@/commerce/storefront/metafields';
import { ONE_MINUTE_IN_MS } from '@/core/constants';
import type { SpecialFeature } from '@/records/loyalty/records.generated';
import { defineQuery, useDefinedQuery } from '@/state/query/defineQuery';
import * as documents from '../customer/customer.documents';
import { getDiscountFeature } from './specialFeatures';

/* Queries for a customer's discounts: the back-end's special features and the customer's metafields at the shop. */

const RETRIES = 3;

export const specialFeaturesQuery = defineQuery(() => ({
  key: ['vosk', 'special-features'],
  async fetch() {
    const response = await requestVosk(documents.specialFeaturesQuery);
    // If it were cached, it would replace the features from the loyalty tab's first request.
    if (!response?.specialFeatures) throw new Error('The response lacks the special features.');
    return response;
  },
  retry: RETRIES,
}));

export const customerMetafieldsQuery = defineQuery(() => ({
  key: ['shopify', 'customer-metafields'],
  fetch: () => fetchCustomerMetafields(customerMetafieldsIdentifiers),
  retry: RETRIES,
  staleTime: 2 * ONE_MINUTE_IN_MS,
}));

/** The part of the quarter's discount that the member has used. */
export const quarterlyDiscountQuery = defineQuery(() => ({
  key: ['vosk', 'quarterly-discount'],
  fetch: () => requestVosk(documents.quarterlyDiscountQuery),
  staleTime: 2 * ONE_MINUTE_IN_MS,
}));

export const useSpecialFeaturesQuery = () => useDefinedQuery(specialFeaturesQuery());

export const useCustomerMetafieldsQuery = () => useDefinedQuery(customerMetafieldsQuery());

export const useCustomerDiscountFeature = (): Partial<SpecialFeature> =>
  getDiscountFeature(useSpecialFeaturesQuery().data);
