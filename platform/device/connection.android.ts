import { onlineManager } from '@tanstack/react-query';
import { addNetworkStateListener, getNetworkStateAsync, type NetworkState } from 'expo-network';

/** Reports connection changes to TanStack Query. */
onlineManager.setEventListener((setOnline) => {
  const report = ({ isInternetReachable }: NetworkState) => setOnline(isInternetReachable ?? true);
  const subscription = addNetworkStateListener(report);
  // The listener only reports changes, and the app may start offline.
  getNetworkStateAsync().then(report, () => {});
  return () => subscription.remove();
});
