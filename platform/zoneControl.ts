import type { ZoneEvent } from './geofencing.types';

export type ZoneListener = (details: unknown) => void;

/** What the browser's geofencing service watches for, and who hears of it. */
export const zones: Record<ZoneEvent, ZoneListener[]> & { areWatched: boolean } = {
  areWatched: false,
  enterZone: [],
  exitZone: [],
};

/** As on a phone, nothing is noticed before the service watches. */
function report(event: ZoneEvent, zoneInfo: object): void {
  if (!zones.areWatched) return;
  for (const listener of zones[event]) listener({ zoneInfo });
}

/** Plays the shopper who walks into the zone around a store, and out of it; the page's console has it too. */
export const zoneControl = {
  enter: (zoneInfo: object) => report('enterZone', zoneInfo),
  exit: (zoneInfo: object) => report('exitZone', zoneInfo),
};

Object.assign(globalThis, { corlaZones: zoneControl });
