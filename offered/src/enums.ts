import { createEnum, type ValueOf } from '@/core/enums/createEnum';

/** How much of a drawing was loaded. */
export const DATA_TYPE = createEnum('FULL', 'REDUCED', 'STATUS');
export type DATA_TYPE = ValueOf<typeof DATA_TYPE>;

/** The kind of store that an entry is for; prizes of a "RETAIL" entry are collected in the store. */
export const STORE_TYPE = createEnum('RETAIL', 'ONLINE');
export type STORE_TYPE = ValueOf<typeof STORE_TYPE>;

export const OFFER_STATUS = createEnum('UNCLAIMED', 'CLAIMED', 'EXPIRED');
export type OFFER_STATUS = ValueOf<typeof OFFER_STATUS>;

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

export const LAYOUT_CARD = createEnum('ONE', 'TWO', 'THREE', 'FOUR');
export type LAYOUT_CARD = ValueOf<typeof LAYOUT_CARD>;

/** Every region's two storefronts. */
export const CORLA_STORES = { drawing: 'drawing', shop: 'shop' } as const;
export type CORLA_STORES = ValueOf<typeof CORLA_STORES>;

export const DRAWING_SORT_KEYS = createEnum('MANUAL');
export const MY_DRAWING_SORT_KEYS = createEnum('CREATED_AT');
