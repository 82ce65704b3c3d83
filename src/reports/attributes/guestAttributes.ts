import { getLoginAttributes } from './attributes';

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
