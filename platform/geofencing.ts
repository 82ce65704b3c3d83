import type { ZoneControl, ZoneEvent } from './geofencing.types';
import { record } from './recorded';

/** The geofencing service, which tells when the shopper comes to a store. A page does not move, so it is told. */

type Listener = (details: unknown) => void;

const listeners: Record<ZoneEvent, Listener[]> = { enterZone: [], exitZone: [] };
let isReady = false;
let isRunning = false;

export const isInitialized = async (): Promise<boolean> => isReady;

export async function initialize(projectId: string): Promise<void> {
  record('geofencing', 'initialize', projectId);
  isReady = true;
}

export const isGeoTriggeringRunning = async (): Promise<boolean> => isRunning;

export async function startGeoTriggering(): Promise<void> {
  record('geofencing', 'startGeoTriggering');
  isRunning = true;
}

export async function stopGeoTriggering(): Promise<void> {
  record('geofencing', 'stopGeoTriggering');
  isRunning = false;
}

export async function subscribe(event: ZoneEvent, listener: Listener): Promise<void> {
  record('geofencing', 'subscribe', event);
  listeners[event].push(listener);
}

export async function unsubscribe(event: ZoneEvent): Promise<void> {
  record('geofencing', 'unsubscribe', event);
  listeners[event] = [];
}

export async function setEventMetadata(metadata: Record<string, string>): Promise<void> {
  record('geofencing', 'setEventMetadata', metadata);
}

/** As on a phone, nothing is noticed before the service watches. */
function report(event: ZoneEvent, zoneInfo: object): void {
  if (!isRunning) return;
  for (const listener of listeners[event]) listener({ zoneInfo });
}

/** For the developer menu; a test finds it in the page as "corlaZones". */
export const zoneControl: ZoneControl | undefined = {
  enter: (zoneInfo) => report('enterZone', zoneInfo),
  exit: (zoneInfo) => report('exitZone', zoneInfo),
};

Object.assign(globalThis, { corlaZones: zoneControl });
