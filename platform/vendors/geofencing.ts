import type { ZoneEvent } from './geofencing.types';
import { recordCall } from './recordedCalls';
import { type ZoneListener, zones } from './zoneSimulator';

/*
 * The geofencing service, which reports when the shopper enters or leaves a store. In a browser, `zoneSimulator`
 * simulates that.
 */

let isReady = false;

export const isInitialized = async (): Promise<boolean> => isReady;

export async function initialize(projectId: string): Promise<void> {
  recordCall('geofencing', 'initialize', projectId);
  isReady = true;
}

export const isGeoTriggeringRunning = async (): Promise<boolean> => zones.areWatched;

export async function startGeoTriggering(): Promise<void> {
  recordCall('geofencing', 'startGeoTriggering');
  zones.areWatched = true;
}

export async function stopGeoTriggering(): Promise<void> {
  recordCall('geofencing', 'stopGeoTriggering');
  zones.areWatched = false;
}

/** Listens to one of the service's events. Call it as the app starts, or the first of them are lost. */
export function onZone(event: ZoneEvent, listener: ZoneListener): void {
  recordCall('geofencing', 'onZone', event);
  zones[event].push(listener);
}

/** Replaces the data that the service's reports contain. */
export async function setEventMetadata(metadata: Record<string, string>): Promise<void> {
  recordCall('geofencing', 'setEventMetadata', metadata);
}
