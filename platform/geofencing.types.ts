export type ZoneEvent = 'enterZone' | 'exitZone';

/** Plays the shopper who walks into the zone around a store, and out of it. */
export type ZoneControl = Record<'enter' | 'exit', (zoneInfo: object) => void>;
