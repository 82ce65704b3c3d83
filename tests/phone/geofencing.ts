import { DeviceEventEmitter } from 'react-native';
import { grantedPermissions } from './permissions';

/*
 * A fake of the geofencing service. As on Android, the field with a zone's id is named "id", not "ID". It refuses to
 * start with an approximate location.
 */

let isWatching = false;

/** The data that each report of a visit contains besides the zone. */
export const visits: { metadata: object } = { metadata: {} };

export const BluedotPointSDK = {
  addListener() {},
  removeListeners() {},
  initialize: (_projectId: string, onSuccess: (text: string) => void) => onSuccess('Initialization Success'),
  isInitialized: async () => true,
  androidStartGeoTriggering(...args: unknown[]) {
    isWatching = grantedPermissions.has('android.permission.ACCESS_FINE_LOCATION');
    const [onSuccess, onError] = args.slice(-2);
    const response = isWatching ? onSuccess : onError;
    if (typeof response === 'function') response('Error The exact location is not allowed.');
  },
  setCustomEventMetaData(metadata: object) {
    visits.metadata = metadata;
  },
  isGeoTriggeringRunning: async () => isWatching,
  stopGeoTriggering(onSuccess: () => void) {
    isWatching = false;
    onSuccess();
  },
};

type Zone = { id: string; name: string; customData?: Record<string, string> };

export const enterZone = (zoneInfo: Zone): void => {
  if (isWatching) DeviceEventEmitter.emit('enterZone', { eventType: 'ZONE_ENTRY', zoneInfo });
};
export const exitZone = (zoneInfo: Zone): void => {
  if (isWatching) DeviceEventEmitter.emit('exitZone', { eventType: 'ZONE_EXIT', zoneInfo });
};
