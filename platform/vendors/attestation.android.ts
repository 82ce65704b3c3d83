import { getApp } from '@react-native-firebase/app';
import namespaced, { getToken, initializeAppCheck } from '@react-native-firebase/app-check';
import type { Attestation, AttestationProvider } from './attestation.types';

export async function initAttestation(
  provider: AttestationProvider,
  debugToken: string,
): Promise<Attestation> {
  // Created by the namespaced API because the package's types hide the provider's class.
  const appCheckProvider = namespaced().newReactNativeFirebaseAppCheckProvider();
  // Without a token, the debug provider creates one itself; an empty string would prevent that.
  appCheckProvider.configure({ android: { provider, debugToken: debugToken || undefined } });
  const instance = await initializeAppCheck(getApp(), {
    provider: appCheckProvider,
    isTokenAutoRefreshEnabled: true,
  });
  return { getToken: async (force) => (await getToken(instance, force)).token || null };
}
