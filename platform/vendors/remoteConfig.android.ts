/*
 * Reads remote values through Firebase Remote Config. Fetched values reach the getters only after
 * activation; until then these return the values activated before, or the defaults.
 */
import * as firebase from '@react-native-firebase/remote-config';
import type { RemoteValues } from './remoteConfig.types';

const getConfig = () => firebase.getRemoteConfig();

export async function setRemoteDefaults(values: RemoteValues): Promise<void> {
  await firebase.setDefaults(getConfig(), values);
}

export async function setMinimumFetchInterval(ms: number): Promise<void> {
  await firebase.setConfigSettings(getConfig(), { minimumFetchIntervalMillis: ms });
}

/**
 * Resolves to false when no newly fetched values were waiting.
 */
export const activate = (): Promise<boolean> => firebase.activate(getConfig());

export const fetchAndActivate = (): Promise<boolean> => firebase.fetchAndActivate(getConfig());

export const getBoolean = (key: string): boolean => firebase.getBoolean(getConfig(), key);

export const getString = (key: string): string => firebase.getString(getConfig(), key);

export function onUpdate(callback: () => void): () => void {
  // Tells only that new values exist; the caller must activate them. Errors are dropped.
  return firebase.onConfigUpdate(getConfig(), {
    next: callback,
    error: () => undefined,
    complete: () => undefined,
  });
}
