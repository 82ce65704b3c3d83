import { moneyFragment } from './commonFragments';
import { createDocument } from './createDocument';

export const customerFragment = `fragment VoskCustomer on Customer {
  id
  birthdate
  canSubmitMergeRequest
  clothingLines
  email
  firstName
  lastName
  loyaltyProgramEnrolledAt
  preferenceQuizzCompletedAt
  preferredApparelSize
  preferredBrands
  preferredCategories
  interests
  vendors
  preferredPantsSize
  preferredShoesSize
  tier { handle }
  totalLoyaltyPoints
  totalPendingPoints
  mergeRequests(first: 1) {
    totalCount
    edges { cursor node { mergedAccountEmail status } }
  }
}`;

export const giftCardFragment = `fragment GiftCard on GiftCard {
  gan
}`;

export const customerGiftCardFragment = createDocument(
  `fragment CustomerGiftCard on Customer {
  activeGiftCard { ...GiftCard }
}`,
  giftCardFragment,
);

export const punchCardProgressFragment = `fragment PunchCardProgress on PunchCardProgress {
  stampUrl
}`;

export const punchCardFragment = createDocument(
  `fragment PunchCard on PunchCard {
  logoUrl
  backgroundCardUrl
  punches { ...PunchCardProgress }
  currentStampsCount
  requiredStampsCountForCompletion
}`,
  punchCardProgressFragment,
);

export const customerPunchCardFragment = createDocument(
  `fragment CustomerPunchCard on Customer {
  activePunchCard { ...PunchCard }
}`,
  punchCardFragment,
);

export const buddyFragment = `fragment Buddy on Buddy {
  email
  relationshipType
}`;

export const buddyConnectionFragment = createDocument(
  `fragment BuddyConnection on BuddyConnection {
  nodes { ...Buddy }
}`,
  buddyFragment,
);

export const buddiesFragment = createDocument(
  `fragment Buddies on Customer {
  buddies { ...BuddyConnection }
}`,
  buddyConnectionFragment,
);

/** A feature that only some members may use, such as "DISCOUNT" or "BUDDY", and their right to it (`scope`). */
export const specialFeatureFragment = `fragment SpecialFeature on SpecialFeature {
  configuration
  feature
  scope
}`;

export const specialFeaturesFragment = createDocument(
  `fragment SpecialFeatures on Customer {
  specialFeatures { ...SpecialFeature }
}`,
  specialFeatureFragment,
);

export const quarterlyDiscountFragment = createDocument(
  `fragment QuarterlyDiscount on Customer {
  quarterlyDiscount {
    currentAmount { ...Money }
    maximumAmount { ...Money }
    convertedCurrentAmount { ...Money }
    convertedMaximumAmount { ...Money }
  }
}`,
  moneyFragment,
);
