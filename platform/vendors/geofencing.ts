import type { ZoneEvent } from './geofencing.types';
import { record } from './recorded';
import { type ZoneListener, zones } from './zoneControl';

/**
 * The geofencing service, which reports when the shopper enters or leaves a store. In a browser, `zoneControl`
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

export async function subscribe(event: ZoneEvent, listener: ZoneListener): Promise<void> {
  record('geofencing', 'subscribe', event);
  zones[event].push(listener);
}

export async function unsubscribe(event: ZoneEvent): Promise<void> {
  record('geofencing', 'unsubscribe', event);
  zones[event] = [];
}

/** Sets the data that the service's reports contain, in place of the former data. */
export async function setEventMetadata(metadata: Record<string, string>): Promise<void> {
  record('geofencing', 'setEventMetadata', metadata);
}
