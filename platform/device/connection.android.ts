import { onlineManager } from '@tanstack/react-query';
import { addNetworkStateListener, getNetworkStateAsync, type NetworkState } from 'expo-network';

/** Tells the query client when the phone's connection is gone, and when it is back. */
onlineManager.setEventListener((setOnline) => {
  const report = ({ isInternetReachable }: NetworkState) => setOnline(isInternetReachable ?? true);
  const subscription = addNetworkStateListener(report);
  // The listener hears of changes alone, and the app may start without a connection.
  getNetworkStateAsync().then(report, () => {});
  return () => subscription.remove();
});
