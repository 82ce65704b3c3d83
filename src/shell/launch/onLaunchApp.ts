import { holdRequests } from '@framework/http/createHttpClient';
import { bindMutationsToSession } from '@framework/http/sendWithRetry';
import { setClockOffset } from '@framework/time/now';
import { setUserAgent } from '@platform/network/userAgent';
import { ONE_SECOND_IN_MS } from '@/core/constants';
import { serviceClockOffset } from '@/core/dates/serviceTime';
import { getLocale } from '@/core/locale/getLocale';
import { logError } from '@/core/logging/console';
import { startAttestation } from '@/core/network/appCheck';
import { captureSession } from '@/core/session/session';
import { attempt } from '@/core/utilities/attempt';
import { getUserAgent } from '@/core/utilities/device';
import { delay } from '@/core/utilities/timing';
import {
  startGuestSession,
  syncCustomerAccountAuthState,
} from '@/customer/account/syncCustomerAccountAuthState';
import { fetchCart } from '@/customer/cart/cart';
import { navigationReady } from '@/navigation/deepLinks/readiness';
import { setAnalyticsUserProperties } from '@/reports/analytics/userProperties';
import { initBluedot, startGeoTriggeringOnceAllowed } from '@/reports/geofencing/geofencing';
import { trackZones } from '@/reports/geofencing/zones';
import { initKlaviyo, sendPushTokenOnceAllowed } from '@/reports/marketing/marketing';
import { fetchAndSyncRemoteConfig } from '@/state/remoteConfig/remoteConfig';
import { injectStore } from './injectStore';

const logSessionError = (error: unknown) => logError('[LAUNCH APP] ERROR AT UPDATE SESSION TOKEN:', error);

async function loadUserAgent(): Promise<void> {
  setUserAgent(await getUserAgent());
}

/** Sets the user agent of all requests. The first ones wait up to a second for it, since it may need the web view. */
function setRequestUserAgent(): void {
  const loading = loadUserAgent().catch(logSessionError);
  holdRequests(Promise.race([loading, delay(ONE_SECOND_IN_MS)]));
}

/** Checks whether somebody is signed in. After a failure, the shopper is a guest, since screens wait for the result. */
async function restoreSession(): Promise<void> {
  try {
    await syncCustomerAccountAuthState();
  } catch (error) {
    logSessionError(error);
    await startGuestSession();
    await fetchCart();
  }
}

/** Starts the outside services. A failure of one does not affect the others. */
async function startServices(): Promise<void> {
  await navigationReady;
  const services = [
    startAttestation,
    initBluedot,
    startGeoTriggeringOnceAllowed,
    initKlaviyo,
    sendPushTokenOnceAllowed,
    fetchAndSyncRemoteConfig,
  ];
  for (const start of services) start().catch(logError);
}

/**
 * Prepares the first screen: the language, and whether somebody is signed in. Both are stored on the device, so the
 * screen doesn't wait for any service.
 */
export async function onLaunchApp(): Promise<void> {
  injectStore();
  setClockOffset(serviceClockOffset);
  bindMutationsToSession(captureSession);
  trackZones();
  startServices().catch(logError);
  setRequestUserAgent();
  // Awaited, so that the first screen is in the shopper's language.
  await getLocale().catch(logError);
  // Sets the region for all analytics events. Not awaited, since events are sent in order.
  attempt(setAnalyticsUserProperties);
  await restoreSession().catch(logSessionError);
}
