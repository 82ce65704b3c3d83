import { createEnum, type ValueOf } from './createEnum';

/** How much of a drawing was loaded. Not used yet. */
export const DATA_TYPE = createEnum('FULL', 'REDUCED', 'STATUS');
export type DATA_TYPE = ValueOf<typeof DATA_TYPE>;

export const DRAWING_SORT_KEYS = createEnum('MANUAL');
export const MY_DRAWING_SORT_KEYS = createEnum('CREATED_AT');

export const DRAWING_AVAILABILITY = { LIVE: 'live', UPCOMING: 'upcoming', CLOSED: 'closed' } as const;
export type DRAWING_AVAILABILITY = ValueOf<typeof DRAWING_AVAILABILITY>;

/** How a drawing is entered; "RETAIL" leaves the choice to the customer. */
export const DRAWING_AVAILABILITY_TYPE = createEnum('ONLINE', 'IN_STORE', 'RETAIL');
export type DRAWING_AVAILABILITY_TYPE = ValueOf<typeof DRAWING_AVAILABILITY_TYPE>;

/** The kind of store that an entry is for; prizes of a "RETAIL" entry are collected in the store. */
export const STORE_TYPE = createEnum('RETAIL', 'ONLINE');
export type STORE_TYPE = ValueOf<typeof STORE_TYPE>;

export const DRAWING_ENTRY_STATUS = {
  registered: 'REGISTERED',
  won: 'WON',
  lost: 'LOST',
  collected: 'COLLECTED',
} as const;
export type DRAWING_ENTRY_STATUS = ValueOf<typeof DRAWING_ENTRY_STATUS>;
