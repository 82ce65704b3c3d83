import { countryData } from '@/core/countries/countryData';
import { type CurrencyName, currencies } from './data/currencies.data';

/** An amount in hundredths of a currency's unit, so that sums are exact. */
export type Amount = number;

const isCurrency = (name: string | undefined): name is CurrencyName =>
  name !== undefined && name in currencies;

/** Returns a country's currency, or the store's own one if the shop does not accept it. */
export function getCurrency(country: string, fallback: string): CurrencyName {
  const countryCurrency = countryData.get(country)?.currency;
  if (isCurrency(countryCurrency)) return countryCurrency;
  return isCurrency(fallback) ? fallback : 'USD';
}

/** Converts a price from US dollars to a currency, and rounds it. */
export function convertPrice(currency: CurrencyName, dollars: number): Amount {
  const { rate, step } = currencies[currency];
  // Low prices have a finer step, because the normal one would change them too much.
  const roundedStep = dollars < 40 ? Math.max(1, step / 5) : step;
  return Math.max(roundedStep, Math.round((dollars * rate) / roundedStep) * roundedStep) * 100;
}

/** Formats an amount as the storefront does: "140.0" or "99.95". */
export const formatAmount = (amount: Amount) => (amount / 100).toFixed(2).replace(/0$/, '');
