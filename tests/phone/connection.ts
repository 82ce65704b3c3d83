type Listener = (state: { isConnected: boolean; isInternetReachable: boolean }) => void;

const listeners = new Set<Listener>();

export const ExpoNetwork = {
  addListener(_event: 'onNetworkStateChanged', listener: Listener) {
    listeners.add(listener);
    return { remove: () => listeners.delete(listener) };
  },
};

/** Has the phone lose its connection, or find it again. */
export function setConnected(isConnected: boolean): void {
  for (const tell of listeners) tell({ isConnected, isInternetReachable: isConnected });
}
