import { createEnum, type ValueOf } from './createEnum';

export const OFFER_STATUS = createEnum('UNCLAIMED', 'CLAIMED', 'EXPIRED');
export type OFFER_STATUS = ValueOf<typeof OFFER_STATUS>;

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

/** The event behind an entry of the points history. */
export const ACTIVITY_EVENT_TYPE = createEnum(
  'ACHIEVEMENT_ACHIEVED',
  'CLEAN_OUT_LINKED',
  'DRAWING_ENTRY_ENTERED',
  'DRAWING_ENTRY_LOST',
  'DRAWING_ENTRY_RESULT',
  'DRAWING_ENTRY_WON',
  'EARLY_ACCESS_LINKED',
  'EXCLUSIVE_ACCESS_LINKED',
  'EXCLUSIVE_CONTENT_LINKED',
  'FREE_FORM_LINKED',
  'GIFT_LINKED',
  'ICON_LINKED',
  'MOMENT_REDEEMED',
  'ORDER_CREATED',
  'POINT_ADJUSTMENT',
  'POINT_BIRTHDATE',
  'TIER_UPDATED',
);
export type ACTIVITY_EVENT_TYPE = ValueOf<typeof ACTIVITY_EVENT_TYPE>;

/**
 * The relationship between a member and a person in their friends-and-family list. The keys are the labels that the
 * member chooses from.
 */
export const RELATIONSHIP_TYPE = { Friend: 'friend', Family: 'family', Vendor: 'vendor' } as const;
export type RELATIONSHIP_TYPE = ValueOf<typeof RELATIONSHIP_TYPE>;

/** Not used yet. */
export const LAYOUT_CARD = createEnum('ONE', 'TWO', 'THREE', 'FOUR');
export type LAYOUT_CARD = ValueOf<typeof LAYOUT_CARD>;
