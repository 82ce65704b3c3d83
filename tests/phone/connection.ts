import { createEvents } from './events';

const { source, emit } = createEvents<{ isConnected: boolean; isInternetReachable: boolean }>();

const getState = (isConnected: boolean) => ({ isConnected, isInternetReachable: isConnected });

export const ExpoNetwork = { ...source, getNetworkStateAsync: async () => getState(true) };

/** Simulates that the phone loses or regains its connection. */
export const setConnected = (isConnected: boolean): void => emit(getState(isConnected));

/** Simulates a start without a connection. The phone only reports it on request. */
export function startDisconnected(): void {
  ExpoNetwork.getNetworkStateAsync = async () => getState(false);
}
