/*
 * Defines sets of strings for drawings, each exported under one name as both an object of values
 * and the union type of those values.
 */
import { createEnum, type ValueOf } from './createEnum';

export const DRAWING_AVAILABILITY = { LIVE: 'live', UPCOMING: 'upcoming', CLOSED: 'closed' } as const;
export type DRAWING_AVAILABILITY = ValueOf<typeof DRAWING_AVAILABILITY>;

/** How a drawing is entered; "RETAIL" leaves the choice to the customer. */
export const DRAWING_AVAILABILITY_TYPE = createEnum('ONLINE', 'IN_STORE', 'RETAIL');
export type DRAWING_AVAILABILITY_TYPE = ValueOf<typeof DRAWING_AVAILABILITY_TYPE>;

/**
 * Keys and values differ in case, so compare with `DRAWING_ENTRY_STATUS.won`, not "won".
 */
export const DRAWING_ENTRY_STATUS = {
  registered: 'REGISTERED',
  won: 'WON',
  lost: 'LOST',
  collected: 'COLLECTED',
} as const;
export type DRAWING_ENTRY_STATUS = ValueOf<typeof DRAWING_ENTRY_STATUS>;
