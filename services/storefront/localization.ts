import { getCurrency } from '@services/seed/prices';
import { countryData } from '@/core/countries/countryData';
import { supportedEUCountries } from '@/core/countries/supportedEUCountries';
import { isCountryCode } from './schema';
import type { RequestContext } from './scope';
import type { Store } from './store';

/** Returns the countries to which a store delivers. The American one serves all that the European one does not. */
export function getCountries({ region, country }: Store): readonly string[] {
  if (region === 'EU') return supportedEUCountries.filter(isCountryCode);
  if (region !== 'US') return [country];
  const abroad = [...countryData.keys()].filter(
    (code) => code !== country && isCountryCode(code) && !supportedEUCountries.includes(code),
  );
  return [country, ...abroad];
}

/** Returns the country that determines a shopper's prices: their own, or the store's if it does not deliver there. */
export const getMarket = (store: Store, country: unknown): string =>
  getCountries(store).find((served) => served === country) ?? store.country;

const LANGUAGES = [
  { isoCode: 'EN', name: 'English', endonymName: 'English' },
  { isoCode: 'JA', name: 'Japanese', endonymName: '日本語' },
];

function countryNode(store: Store, isoCode: string) {
  const code = getCurrency(isoCode, store.currency);
  const names = new Intl.DisplayNames('en', { type: 'region' });
  return {
    isoCode,
    name: names.of(isoCode) ?? isoCode,
    currency: {
      isoCode: code,
      name: new Intl.DisplayNames('en', { type: 'currency' }).of(code) ?? code,
      symbol: code,
    },
    unitSystem: isoCode === 'US' ? 'IMPERIAL_SYSTEM' : 'METRIC_SYSTEM',
    availableLanguages: LANGUAGES,
    defaultLanguage: LANGUAGES[0],
  };
}

export const localizationNode = ({ store, country, language }: RequestContext) => ({
  availableCountries: getCountries(store).map((code) => countryNode(store, code)),
  availableLanguages: LANGUAGES,
  country: countryNode(store, country),
  language: LANGUAGES[language === 'ja' ? 1 : 0],
});
