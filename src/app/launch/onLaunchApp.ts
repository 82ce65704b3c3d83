import { setUserAgent } from '@platform/httpStack';
import { isAndroid } from '@/core/constants';
import { getLocale } from '@/core/locale/access';
import { logError } from '@/core/logging/console';
import { startAttestation } from '@/core/network/attestation';
import type { Dispatch } from '@/core/store/actionTypes';
import { getUserAgent } from '@/core/utilities/device';
import { syncCustomerAccountAuthState, takeForGuest } from '@/customer/account/syncCustomerAccountAuthState';
import { fetchCart } from '@/customer/cart/cart';
import { initBluedot } from '@/reports/geofencing/geofencing';
import { initKlaviyo } from '@/reports/marketing/marketing';
import { fetchAndSyncRemoteConfig } from '@/state/remoteConfig/remoteConfig';
import type { AppStore } from '@/state/store';
import { handOverStore } from './handOverStore';
import { whenFirstScreenIsDrawn } from './whenShopperIsKnown';

const logSessionError = (error: unknown) => logError('[LAUNCH APP] ERROR AT UPDATE SESSION TOKEN:', error);

async function nameUserAgent(): Promise<void> {
  if (isAndroid) setUserAgent(await getUserAgent());
}

/** Screens wait until it is known whether somebody is signed in, so there is always an answer. */
async function restoreSession(dispatch: Dispatch): Promise<void> {
  try {
    await syncCustomerAccountAuthState(dispatch);
  } catch (error) {
    logSessionError(error);
    await takeForGuest(dispatch);
    await fetchCart(dispatch);
  }
}

/** Each fails for itself. */
async function startServices(store: AppStore): Promise<void> {
  await whenFirstScreenIsDrawn(store);
  const services = [startAttestation, initBluedot, initKlaviyo, fetchAndSyncRemoteConfig];
  for (const start of services) start().catch(logError);
}

/**
 * Takes the app to a known sign-in state. The first screen waits for what the device itself knows, and for no service.
 */
export async function onLaunchApp(store: AppStore): Promise<void> {
  handOverStore(store);
  startServices(store).catch(logError);
  // The screen is to be drawn in the shopper's language.
  await Promise.all([getLocale().catch(logError), nameUserAgent().catch(logSessionError)]);
  await restoreSession(store.dispatch).catch(logSessionError);
}
