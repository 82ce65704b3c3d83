import type { CustomerAccount } from '@/records/shop/CustomerAccount';

/* The shopper's attributes, which decide the feed's content. */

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
