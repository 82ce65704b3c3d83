/** Takes the place of what the engagement service knew of a customer who has signed out. */
export const guestAttributes = {
  'Login Status': 'Guest',
  'Loyalty Enrolled': 'No',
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
