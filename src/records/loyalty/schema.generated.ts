// Written by scripts/graphqlTypes/run.ts.

export type CustomerUpdateInput = {
  birthdate?: string | null | undefined;
  clothingLines?: ReadonlyArray<string> | null | undefined;
  interests?: ReadonlyArray<string> | null | undefined;
  loyaltyProgramEnrolled?: boolean | null | undefined;
  phoneNumber?: string | null | undefined;
  preferenceQuizzCompleted?: boolean | null | undefined;
  preferredApparelSize?: string | null | undefined;
  preferredBrands?: ReadonlyArray<string> | null | undefined;
  preferredCategories?: ReadonlyArray<string> | null | undefined;
  preferredPantsSize?: string | null | undefined;
  preferredShoesSize?: number | null | undefined;
  smsMarketingConsentState?: SmsMarketingConsentStateEnum | null | undefined;
  vendors?: ReadonlyArray<string> | null | undefined;
};

export type SmsMarketingConsentStateEnum =
  | 'SUBSCRIBED'
  | 'UNSUBSCRIBED';

export type MergeRequestInput = {
  secondaryEmail: string;
};

export type RelationshipTypeEnum =
  | 'friend'
  | 'family'
  | 'vendor';

export type BuddyInput = {
  email: string;
  relationshipType: RelationshipTypeEnum;
};

export type SpecialFeatureScopeEnum =
  | 'READ'
  | 'WRITE';

export type CustomerOfferStatusEnum =
  | 'CLAIMED'
  | 'EXPIRED'
  | 'UNCLAIMED';

export type FinancialStatusEnum =
  | 'AUTHORIZED'
  | 'PAID'
  | 'PARTIALLY_PAID'
  | 'PARTIALLY_REFUNDED'
  | 'PENDING'
  | 'REFUNDED'
  | 'VOIDED';

export type FulfillmentStatusEnum =
  | 'FULFILLED'
  | 'PARTIAL'
  | 'RESTOCKED';

export type ShippingStatusEnum =
  | 'ATTEMPTED_DELIVERY'
  | 'CARRIER_PICKED_UP'
  | 'CONFIRMED'
  | 'DELIVERED'
  | 'DELIVERY_ANTICIPATION'
  | 'IN_TRANSIT'
  | 'LABEL_VOIDED'
  | 'NOT_DELIVERED'
  | 'OUT_FOR_DELIVERY'
  | 'READY_FOR_PICKUP'
  | 'RETURNED'
  | 'SHIPMENT_CREATED'
  | 'SHIPMENT_STALLED'
  | 'VOIDED';

export type OrderKindEnum =
  | 'POS'
  | 'SHOPIFY'
  | 'SQUAREUP'
  | 'ZERARIRI';

export type RefundMethodEnum =
  | 'GIFT_CARD'
  | 'NONE'
  | 'ORIGINAL_PAYMENT';

export type StoreTypeEnum =
  | 'ONLINE'
  | 'RETAIL';

export type DrawingAvailabilityTypeEnum =
  | 'IN_STORE'
  | 'ONLINE'
  | 'RETAIL';

export type DrawingEntryStatusEnum =
  | 'COLLECTED'
  | 'LOST'
  | 'REGISTERED'
  | 'WON';

export type DistanceUnitEnum =
  | 'KM'
  | 'MI';

export type UserActivityTypeEnum =
  | 'Achievement'
  | 'CleanOut'
  | 'CustomerOffer'
  | 'DrawingEntry'
  | 'EarlyAccess'
  | 'ExclusiveAccess'
  | 'ExclusiveContent'
  | 'FreeForm'
  | 'Gift'
  | 'Icon'
  | 'LoyaltyCard'
  | 'LoyaltyPoint'
  | 'Moment'
  | 'Order'
  | 'Tier';

export type UserActivityEventTypeEnum =
  | 'ACHIEVEMENT_ACHIEVED'
  | 'CLEAN_OUT_LINKED'
  | 'DRAWING_ENTRY_ENTERED'
  | 'DRAWING_ENTRY_LOST'
  | 'DRAWING_ENTRY_RESULT'
  | 'DRAWING_ENTRY_WON'
  | 'EARLY_ACCESS_LINKED'
  | 'EXCLUSIVE_ACCESS_LINKED'
  | 'EXCLUSIVE_CONTENT_LINKED'
  | 'FREE_FORM_LINKED'
  | 'GIFT_LINKED'
  | 'ICON_LINKED'
  | 'MOMENT_REDEEMED'
  | 'ORDER_CREATED'
  | 'POINT_ADJUSTMENT'
  | 'POINT_BIRTHDATE'
  | 'TIER_UPDATED';
