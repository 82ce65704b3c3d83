export type ZoneEvent = 'enterZone' | 'exitZone';
