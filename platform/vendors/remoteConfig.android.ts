import * as firebase from '@react-native-firebase/remote-config';
import type { RemoteValues } from './remoteConfig.types';

const service = () => firebase.getRemoteConfig();

export async function setDefaults(values: RemoteValues): Promise<void> {
  await firebase.setDefaults(service(), values);
}

export async function setMinimumFetchInterval(ms: number): Promise<void> {
  await firebase.setConfigSettings(service(), { minimumFetchIntervalMillis: ms });
}

export const activate = (): Promise<boolean> => firebase.activate(service());

export const fetchAndActivate = (): Promise<boolean> => firebase.fetchAndActivate(service());

export const getBoolean = (key: string): boolean => firebase.getBoolean(service(), key);

export const getString = (key: string): string => firebase.getString(service(), key);

export function onUpdate(callback: () => void): () => void {
  return firebase.onConfigUpdate(service(), {
    next: callback,
    error: () => undefined,
    complete: () => undefined,
  });
}
