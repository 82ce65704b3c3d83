import type { Account } from '@services/accounts/accounts';
import type { Product } from '@services/seed/catalogue';
import type { Collection } from '@services/seed/collections';
import type { CurrencyName } from '@services/seed/data/currencies.data';
import type { Metaobject } from '@services/seed/metaobjects';
import { type Amount, amountText, priceIn } from '@services/seed/prices';
import type { Store } from './store';

/** For whom a request is answered: the store, the country that decides the currency, and the language. */
export type Scope = {
  store: Store;
  country: string;
  currency: CurrencyName;
  language: 'en' | 'ja';
  /** The address of the store, and of the retailer's web site beside it. */
  address: string;
  website: string;
  /** The test session that asks, which has customers and orders of its own. */
  session: string;
  /** The customer whom an access token lets in. */
  findAccount(accessToken: string): Promise<Account | undefined>;
  /** Things of the shop point at one another in circles, so each reaches the others through here. */
  nodes: {
    product(product: Product): object;
    collection(collection: Collection): object;
    metaobject(metaobject: Metaobject): object;
  };
};

export const text = (
  { language }: Pick<Scope, 'language'>,
  [english, japanese]: readonly [string, string],
) => (language === 'ja' ? japanese : english);

export const money = ({ currency }: Scope, amount: Amount) => ({
  amount: amountText(amount),
  currencyCode: currency,
});

export const price = (scope: Scope, dollars: number) => money(scope, priceIn(scope.currency, dollars));

/** The seed's present: dates are counted back from it, so that an answer never changes by itself. */
const PRESENT = Date.parse('2026-09-01T09:00:00Z');

export const daysAgo = (days: number) =>
  new Date(PRESENT - days * 86_400_000).toISOString().replace('.000', '');
