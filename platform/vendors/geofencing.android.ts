import { DeviceEventEmitter } from 'react-native';
import type { ZoneEvent } from './geofencing.types';

const loadSdk = async () => (await import('bluedot-react-native')).default;

type CallbackFunction = (onSuccess: () => void, onFailure: (reason: string) => void) => void;

const toPromise = (run: CallbackFunction): Promise<void> => new Promise(run);

export const isInitialized = async (): Promise<boolean> => (await loadSdk()).isInitialized();

export async function initialize(projectId: string): Promise<void> {
  const sdk = await loadSdk();
  await toPromise((...callbacks) => sdk.initialize(projectId, ...callbacks));
}

export const isGeoTriggeringRunning = async (): Promise<boolean> =>
  (await loadSdk()).isGeoTriggeringRunning();

export async function startGeoTriggering(): Promise<void> {
  const { GeoTriggeringBuilder } = await loadSdk();
  await toPromise((...callbacks) => new GeoTriggeringBuilder().start(...callbacks));
}

export async function stopGeoTriggering(): Promise<void> {
  const sdk = await loadSdk();
  await toPromise((...callbacks) => sdk.stopGeoTriggering(...callbacks));
}

/** Renames a zone's "id" to "ID", which the service uses on other platforms. */
function renameZoneId(details: unknown): unknown {
  const { zoneInfo, ...rest } = Object(details);
  return zoneInfo ? { ...rest, zoneInfo: { ID: zoneInfo.id, ...zoneInfo } } : details;
}

/** Listens without the package, which loads later. Events from while the app was closed are reported as it starts. */
export function onZone(event: ZoneEvent, listener: (details: unknown) => void): void {
  DeviceEventEmitter.addListener(event, (details) => listener(renameZoneId(details)));
}

export async function setEventMetadata(metadata: Record<string, string>): Promise<void> {
  (await loadSdk()).setCustomEventMetaData(metadata);
}
