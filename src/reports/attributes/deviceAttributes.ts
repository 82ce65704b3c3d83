import type { REGION } from '@/core/enums/regions';
import { getLocale } from '@/core/locale/getLocale';
import { logError } from '@/core/logging/console';
import { perSession } from '@/core/session/session';
import { AsyncStorageKeys } from '@/core/storage/keys';
import { getStorageValue, setStorageValue } from '@/core/storage/storage';
import { attempt } from '@/core/utilities/attempt';
import { locationPermission, notificationPermission, RESULTS } from '@/state/permissions/permissions';
import { readRecentBrands } from './recentBrands';
import { type UserAttributes, updateTarvikUserAttributes } from './userAttributes';

/** The names by which editors select a region: the value of `customerRegion`, and a separate attribute. */
const regionNames: Record<REGION, [customerRegion: string, attribute: string]> = {
  CA: ['CA', 'region:ca'],
  EU: ['EU', 'region:eu'],
  GB: ['GB', 'region:uk'],
  JP: ['JP', 'region:jp'],
  US: ['WW', 'region:ww'],
};

async function getRegionAttributes(): Promise<UserAttributes> {
  const { currencyCountry, geolocationCountry, language, region } = await getLocale();
  const [customerRegion, regionAttribute] = regionNames[region];
  return {
    ...(currencyCountry && { Country: currencyCountry, currencyCountry }),
    ...(geolocationCountry && { geolocationCountry }),
    ...(language && { language }),
    customerRegion,
    [regionAttribute]: regionAttribute,
  };
}

async function getPermissionAttributes(): Promise<UserAttributes> {
  const [location, notifications] = await Promise.all([
    locationPermission.check(),
    notificationPermission.check(),
  ]);
  return {
    'Push Enabled': notifications === RESULTS.GRANTED ? 'Yes' : 'No',
    'Location Enabled': location === RESULTS.GRANTED ? 'Yes' : 'No',
  };
}

/** Reports the shopper's region and the app's language to the feed's service. */
export const reportLocale = async (): Promise<void> =>
  updateTarvikUserAttributes(await getRegionAttributes());

/** Reports the current permissions to the feed's service. */
export const reportPermissions = async (): Promise<void> =>
  updateTarvikUserAttributes(await getPermissionAttributes());

let hasVisitedBefore: boolean | undefined;

/** Read once per run of the app, so that a first visit stays one when the shopper signs in. */
async function getVisitStatus(): Promise<string> {
  hasVisitedBefore ??= (await getStorageValue(AsyncStorageKeys.VisitStatus)) === 'true';
  // Not awaited, since the feed doesn't depend on it.
  setStorageValue(AsyncStorageKeys.VisitStatus, true).catch(logError);
  return hasVisitedBefore ? 'Returning' : 'New';
}

async function sendAttributes(): Promise<void> {
  const [regionAttributes, permissions, visitStatus, brands] = await Promise.all([
    getRegionAttributes(),
    getPermissionAttributes(),
    getVisitStatus(),
    readRecentBrands(),
  ]);
  updateTarvikUserAttributes({ ...regionAttributes, ...permissions, ...brands, 'Visit Status': visitStatus });
}

/** Reports the device to the feed's service, once per customer. */
export const reportDevice = perSession(() => {
  const reporting = { isDone: false, whenDone: attempt(sendAttributes) };
  reporting.whenDone.then(() => {
    reporting.isDone = true;
  });
  return reporting;
});
