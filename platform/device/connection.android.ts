import { onlineManager } from '@tanstack/react-query';
import { addNetworkStateListener } from 'expo-network';

/** Tells the query client when the phone's connection is gone, and when it is back. */
onlineManager.setEventListener((setOnline) => {
  const subscription = addNetworkStateListener(({ isInternetReachable }) =>
    setOnline(isInternetReachable ?? true),
  );
  return () => subscription.remove();
});
