import { useEffect, useState } from 'react';
import { getLocale } from '@/core/locale/access';
import { logError } from '@/core/logging/console';
import { AsyncStorageKeys } from '@/core/storage/keys';
import { getStorageValue, setStorageValue } from '@/core/storage/storage';
import { attempt } from '@/core/utilities/attempt';
import { readRecentBrands } from '@/reports/attributes/recentBrands';
import { type UserAttributes, updateTarvikUserAttributes } from '@/reports/attributes/userAttributes';
import { boolToWord } from '@/screens/discover/feed-config/feed';
import { locationPermission, notificationPermission, RESULTS } from '@/state/permissions/permissions';

const regionNames = { CA: 'region:ca', EU: 'region:eu', GB: 'region:uk', JP: 'region:jp', US: 'region:ww' };

async function getPlace(): Promise<UserAttributes> {
  const { currencyCountry, geolocationCountry, language, region, regionSelector } = await getLocale();
  const regionName = regionSelector(regionNames);
  return {
    ...(currencyCountry && { Country: currencyCountry, currencyCountry }),
    ...(geolocationCountry && { geolocationCountry }),
    ...(language && { language }),
    customerRegion: region === 'US' ? 'WW' : region,
    [regionName]: regionName,
  };
}

async function tellOfDevice(): Promise<void> {
  const [place, visitStatus, location, notifications, brands] = await Promise.all([
    getPlace(),
    getStorageValue(AsyncStorageKeys.VisitStatus),
    locationPermission.check(),
    notificationPermission.check(),
    readRecentBrands(),
  ]);
  updateTarvikUserAttributes({
    ...place,
    ...brands,
    'Visit Status': boolToWord(visitStatus === 'true', 'Returning', 'New'),
    'Push Enabled': boolToWord(notifications === RESULTS.GRANTED),
    'Location Enabled': boolToWord(location === RESULTS.GRANTED),
  });
  // The feed doesn't wait for this.
  setStorageValue(AsyncStorageKeys.VisitStatus, true).catch(logError);
}

/** Tells the feed's service about the device. Gives whether that is done: a feed drawn sooner would load twice. */
export function useDeviceAttributes(): boolean {
  const [isDone, setDone] = useState(false);
  useEffect(() => {
    void attempt(tellOfDevice).then(() => setDone(true));
  }, []);
  return isDone;
}
