import { getApp } from '@react-native-firebase/app';
import namespaced, { getToken, initializeAppCheck } from '@react-native-firebase/app-check';
import type { Attestation, AttestationProvider } from './attestation.types';

export async function initAttestation(
  provider: AttestationProvider,
  debugToken: string,
): Promise<Attestation> {
  // The package's types hide the provider's class, so it is asked for one.
  const appCheckProvider = namespaced().newReactNativeFirebaseAppCheckProvider();
  // Without a token of its own the debug provider makes one, which the empty text would prevent.
  appCheckProvider.configure({ android: { provider, debugToken: debugToken || undefined } });
  const instance = await initializeAppCheck(getApp(), {
    provider: appCheckProvider,
    isTokenAutoRefreshEnabled: true,
  });
  return { getToken: async (force) => (await getToken(instance, force)).token || null };
}
