import { countryData } from '@/core/countries/countryData';
import { type CurrencyName, currencies } from './data/currencies.data';

/** Hundredths of a currency's unit: sums of whole numbers lose nothing. */
export type Amount = number;

const isCurrency = (name: string | undefined): name is CurrencyName =>
  name !== undefined && name in currencies;

/** What a country pays in; where the shop does not take its money, the store's own currency. */
export function currencyOf(country: string, fallback: string): CurrencyName {
  const own = countryData.get(country)?.currency;
  if (isCurrency(own)) return own;
  return isCurrency(fallback) ? fallback : 'USD';
}

/** A price of the catalogue as a shopper of that currency reads it: a round one. */
export function priceIn(currency: CurrencyName, dollars: number): Amount {
  const { rate, step } = currencies[currency];
  // Small things would be rounded to nothing in steps meant for coats.
  const fine = dollars < 40 ? Math.max(1, step / 5) : step;
  return Math.max(fine, Math.round((dollars * rate) / fine) * fine) * 100;
}

/** As the platform writes it: "140.0", "99.95". */
export const amountText = (amount: Amount) => (amount / 100).toFixed(2).replace(/0$/, '');
