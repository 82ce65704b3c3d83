import { getCurrency } from '@services/seed/prices';
import { countryData } from '@/core/countries/countryData';
import { supportedEUCountries } from '@/core/countries/supportedEUCountries';
import type { RequestContext } from './context';
import { isCountryCode } from './schema';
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

const countryNode = (store: Store, isoCode: string) => ({
  isoCode,
  name: new Intl.DisplayNames('en', { type: 'region' }).of(isoCode) ?? isoCode,
  currency: { isoCode: getCurrency(isoCode, store.currency) },
});

export const localizationNode = ({ store, country }: RequestContext) => ({
  availableCountries: getCountries(store).map((code) => countryNode(store, code)),
  country: countryNode(store, country),
});
