import type { ZoneEvent } from './geofencing.types';
import { record } from './recorded';
import { type ZoneListener, zones } from './zoneSimulator';

/*
 * The geofencing service, which reports when the shopper enters or leaves a store. In a browser, `zoneSimulator`
 * simulates that.
 */

let isReady = false;

export const isInitialized = async (): Promise<boolean> => isReady;

export async function initialize(projectId: string): Promise<void> {
  record('geofencing', 'initialize', projectId);
  isReady = true;
}

export const isGeoTriggeringRunning = async (): Promise<boolean> => zones.areWatched;

export async function startGeoTriggering(): Promise<void> {
  record('geofencing', 'startGeoTriggering');
  zones.areWatched = true;
}

export async function stopGeoTriggering(): Promise<void> {
  record('geofencing', 'stopGeoTriggering');
  zones.areWatched = false;
}

/** Listens to one of the service's events. Call it as the app starts, or the first of them are lost. */
export function onZone(event: ZoneEvent, listener: ZoneListener): void {
  record('geofencing', 'onZone', event);
  zones[event].push(listener);
}

/** Replaces the data that the service's reports contain. */
export async function setEventMetadata(metadata: Record<string, string>): Promise<void> {
  record('geofencing', 'setEventMetadata', metadata);
}
