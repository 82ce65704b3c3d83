import { type ShopifyCountry, shopifyCountries } from '@/core/countries/shopifyCountries';
import { usStateNames } from '@/core/countries/usStateNames';
import { getCachedLocale } from './getLocale';

/* The states and provinces of countries. The tables are large: import them only where addresses are shown. */

type MaybeString = string | null | undefined;
type StateMap = Readonly<Record<string, string>>;

/** All countries' English names by code. */
export const shopifyCountryNames: StateMap = Object.fromEntries(
  Object.entries(shopifyCountries).map(([name, { code }]) => [code, name]),
);

const getShopifyCountryByCode = (code: MaybeString): ShopifyCountry | undefined =>
  Object.values(shopifyCountries).find((country) => country.code === code);

const getAlternateNames = (country: ShopifyCountry, province: string): string[] =>
  country.province_alternate_names[province] ?? [];

/** Kana or Chinese characters. */
const JAPANESE_SCRIPT = /[\u3040-\u30ff\u3400-\u4dbf\u4e00-\u9fff]/;

const getJapaneseProvinceName = (country: ShopifyCountry, province: string): string | undefined =>
  getAlternateNames(country, province).find((name) => JAPANESE_SCRIPT.test(name));

/** Returns the names of a country's selectable states, by code. */
export function getStateNamesFromCountryCode(countryCode: MaybeString): StateMap {
  if (countryCode === 'US') return usStateNames;
  const country = getShopifyCountryByCode(countryCode);
  if (!country) return {};
  const isJapanese = countryCode === 'JP' && getCachedLocale()?.isJALanguage;
  const entries = Object.entries(country.province_codes).map(([name, code]) => [
    code,
    (isJapanese && getJapaneseProvinceName(country, name)) || name,
  ]);
  return Object.fromEntries(entries);
}

/** Returns a state's name by its code, also for states that can't be selected. */
export const getStateName = (countryCode: MaybeString, stateCode: string): string | undefined =>
  Object.entries(getShopifyCountryByCode(countryCode)?.province_codes ?? {}).find(
    ([, code]) => code === stateCode,
  )?.[0];

const normalizeStateName = (name: string): string => name.trim().toLocaleLowerCase();

/** Returns a state's code from its code or any of its names, in any letter case. */
export function getStateCodeFromCountryCode(
  countryCode: MaybeString,
  state: MaybeString,
): string | undefined {
  const country = getShopifyCountryByCode(countryCode);
  if (!country || !state) return undefined;
  const normalizedState = normalizeStateName(state);
  const isSameState = (name: string) => normalizeStateName(name) === normalizedState;
  const provinces = Object.entries(country.province_codes);
  const selectableNames = Object.entries(getStateNamesFromCountryCode(countryCode));

  return (
    provinces.find(([, code]) => code === state)?.[1] ??
    provinces.find(([name]) => isSameState(name))?.[1] ??
    selectableNames.find(([, name]) => isSameState(name))?.[0] ??
    provinces.find(([name]) => getAlternateNames(country, name).some(isSameState))?.[1]
  );
}
