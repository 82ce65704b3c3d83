import { createEnum, type ValueOf } from './createEnum';

/** The tabs of an access-offer list. */
export const ACCESS_GROUP = { Live: 'LIVE', Expired: 'EXPIRED', Redeemed: 'REDEEMED' } as const;
export type ACCESS_GROUP = ValueOf<typeof ACCESS_GROUP>;

export const OFFER_TYPE = createEnum(
  'CleanOut',
  'EarlyAccess',
  'ExclusiveAccess',
  'ExclusiveContent',
  'FreeForm',
  'Gift',
  'Icon',
  'LoyaltyCard',
);
export type OFFER_TYPE = ValueOf<typeof OFFER_TYPE>;

/** The kinds of offers that have a product collection. */
export const COLLECTION_OFFER_TYPE = createEnum('CleanOut', 'EarlyAccess', 'ExclusiveAccess');
export type COLLECTION_OFFER_TYPE = ValueOf<typeof COLLECTION_OFFER_TYPE>;

/** The word for each kind of offer in query keys. */
export const offerTypeToQueryKey = {
  CleanOut: 'clean-out',
  EarlyAccess: 'early-access',
  ExclusiveAccess: 'exclusive-access',
  ExclusiveContent: 'exclusive-content',
  FreeForm: 'free-form',
  Gift: 'gift',
  Icon: 'icon',
  LoyaltyCard: 'loyalty-card',
} as const satisfies Record<OFFER_TYPE, string>;

/** The entries of the points history. */
export const ACTIVITY_TYPE = createEnum(
  'Achievement',
  'CustomerOffer',
  'DrawingEntry',
  'LoyaltyPoint',
  'Moment',
  'Order',
  'Tier',
);
export type ACTIVITY_TYPE = ValueOf<typeof ACTIVITY_TYPE>;

/**
 * The relationship between a member and a person in their friends-and-family list. The keys are the labels that the
 * member chooses from.
 */
export const RELATIONSHIP_TYPE = { Friend: 'friend', Family: 'family', Vendor: 'vendor' } as const;
export type RELATIONSHIP_TYPE = ValueOf<typeof RELATIONSHIP_TYPE>;
