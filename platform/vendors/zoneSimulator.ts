import type { ZoneEvent } from './geofencing.types';

export type ZoneListener = (details: unknown) => void;

/** The state of the browser's geofencing service, and its listeners. */
export const zones: Record<ZoneEvent, ZoneListener[]> & { areWatched: boolean } = {
  areWatched: false,
  enterZone: [],
  exitZone: [],
};

/** Reports a zone only while the service is running, as on a phone. */
function report(event: ZoneEvent, zoneInfo: object): void {
  if (!zones.areWatched) return;
  for (const listener of zones[event]) listener({ zoneInfo });
}

/** Simulates a shopper who enters and leaves the zone of a store. Also available in the browser's console. */
export const zoneSimulator = {
  enter: (zoneInfo: object) => report('enterZone', zoneInfo),
  exit: (zoneInfo: object) => report('exitZone', zoneInfo),
};

Object.assign(globalThis, { corlaZones: zoneSimulator });
