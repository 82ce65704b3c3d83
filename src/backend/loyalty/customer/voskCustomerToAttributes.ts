import { getLoyaltyTier } from '@/backend/loyalty/tiers/getLoyaltyTier';
import { loyaltyTiersQuery } from '@/backend/loyalty/tiers/queries';
import { fetchCustomerTags } from '@/commerce/customer-account/fetchCustomerTags';
import { readMetaobjects } from '@/commerce/storefront/readMetaobjects';
import type { VoskCustomer } from '@/records/loyalty/records.generated';
import { getLoginAttributes } from '@/reports/attributes/attributes';

/** Returns the member's attributes for the feed. Rejects if the tiers or the customer's tags can't be loaded. */
export async function voskCustomerToAttributes(customer?: VoskCustomer | null) {
  const [tiers, customerTags] = await Promise.all([loyaltyTiersQuery().fetch(), fetchCustomerTags()]);
  const { currentTier } = getLoyaltyTier(customer, readMetaobjects(tiers));
  return {
    ...getLoginAttributes(customer),
    'Quiz Taken': customer?.preferenceQuizzCompletedAt ? 'Yes' : 'No',
    Tier: currentTier?.name ?? '',
    Username: customer?.email ?? '',
    customerTags: customerTags ?? [],
  };
}
