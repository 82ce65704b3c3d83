import { getCountry } from '@platform/device/localization';
import { countryData } from '@/core/countries/countryData';
import { REGION } from '@/core/enums/regions';
import { regionSettings } from './regionSettings';

/** Returns the code if the country exists, otherwise an empty string. */
export const validateCountry = (code: string): string => (countryData.has(code) ? code : '');

/** Returns the device's country setting. */
export const getLocaleCountry = (): string => validateCountry(getCountry());

/** Returns the region that the device's country belongs to. */
export function getRegion(): REGION {
  const country = getLocaleCountry();
  return (
    Object.values(REGION).find((region) => regionSettings[region].countries.includes(country)) ?? REGION.WW
  );
}
