import { createEvents } from './events';

const { source, emit } = createEvents<{ isConnected: boolean; isInternetReachable: boolean }>();

const getState = (isConnected: boolean) => ({ isConnected, isInternetReachable: isConnected });

export const ExpoNetwork = { ...source, getNetworkStateAsync: async () => getState(true) };

/** Has the phone lose its connection, or find it again. */
export const setConnected = (isConnected: boolean): void => emit(getState(isConnected));

/** Has the app start without a connection. The phone tells nothing of it, unless it is asked. */
export function startDisconnected(): void {
  ExpoNetwork.getNetworkStateAsync = async () => getState(false);
}
