import type { CustomerAccount } from '@/records/shop/CustomerAccount';

/* The shopper's attributes, which decide the feed's content. */

const BRAND_LIMIT = 3;

export const getLoginAttributes = (customer?: object | null) => ({
  'Login Status': customer ? 'Logged In' : 'Guest',
  'Loyalty Enrolled': customer ? 'Yes' : 'No',
});

/** A guest's attributes, which replace the customer's at the sign-out. */
export const guestAttributes = {
  ...getLoginAttributes(),
  'Quiz Taken': 'No',
  Tier: '',
  Username: '',
  customerTags: [],
  Gender: 'Not Set',
  apparelSize: null,
  pantsSize: null,
  shoesSize: null,
  corlaBrand: [],
  corlaCategory: [],
  corlaClothingLine: [],
  orderHistoryBrands: [],
};

export const customerToAttributes = (customer?: CustomerAccount) => ({
  ...getLoginAttributes(customer),
  Username: customer?.emailAddress?.emailAddress || customer?.displayName || '',
});

type Order = { lineItems: readonly { vendor: string | null }[] | null };

/** Returns the brands of the last orders. */
export function recentBrandsToAttributes(orders?: readonly Order[] | null): string[] {
  const lines = orders?.flatMap(({ lineItems }) => lineItems ?? []) ?? [];
  const vendors = lines.flatMap(({ vendor }) => vendor || []);
  return [...new Set(vendors)].slice(0, BRAND_LIMIT);
}
