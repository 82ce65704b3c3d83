import { createEvents } from './events';

const { source, tell } = createEvents<{ isConnected: boolean; isInternetReachable: boolean }>();

export const ExpoNetwork = source;

/** Has the phone lose its connection, or find it again. */
export const setConnected = (isConnected: boolean): void =>
  tell({ isConnected, isInternetReachable: isConnected });
