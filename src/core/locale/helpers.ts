import { getCountry } from '@platform/device/localization';
import { countryData } from '@/core/countries/countryData';
import { supportedEUCountries } from '@/core/countries/supportedEUCountries';
import { REGION } from '@/core/enums/regions';
import { regionSettings } from './regionSettings';

type Country = string | null | undefined;
type Region = string | null | undefined;

/** Returns the code if the country exists, otherwise an empty string. */
export const validateCountry = (code: Country): string => (code && countryData.has(code) ? code : '');

/** Returns the device's country setting. */
export const getLocaleCountry = (): string => validateCountry(getCountry());

export const isCountryInCA = (code: Country): boolean => code === 'CA';
export const isCountryInJP = (code: Country): boolean => code === 'JP';
export const isCountryInUK = (code: Country): boolean => code === 'GB';
/** True for the United States only: other countries of the rest of the world belong to no group. */
export const isCountryInWW = (code: Country): boolean => code === 'US';
export const isCountryInEU = (code: Country): boolean =>
  code === 'EU' || supportedEUCountries.includes(validateCountry(code));

export const inCARegion = (region: Region): boolean => region === REGION.CA;
export const inEURegion = (region: Region): boolean => region === REGION.EU;
export const inJPRegion = (region: Region): boolean => region === REGION.JP;
export const inUKRegion = (region: Region): boolean => region === REGION.UK;

/** Returns the region that the device's country belongs to. */
export function getRegion(): REGION {
  const country = getLocaleCountry();
  return (
    Object.values(REGION).find((region) => regionSettings[region].countries.includes(country)) ?? REGION.WW
  );
}
