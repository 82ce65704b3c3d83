import type { Session } from '@services/core/testSessions';
import type { CurrencyName } from '@services/seed/data/currencies.data';
import type { Language } from '@services/seed/localizedText';
import { type Amount, convertPrice, formatAmount } from '@services/seed/prices';
import type { Store } from './store';

/** The settings of one request: its store, and the country and language of the response. */
export type RequestContext = {
  store: Store;
  country: string;
  currency: CurrencyName;
  language: Language;
  storeUrl: string;
  /** The URL of the retailer's web site. */
  websiteUrl: string;
  /** The test session of the request, which has its own customers and orders. */
  session: Session;
};

export const money = ({ currency }: RequestContext, amount: Amount) => ({
  amount: formatAmount(amount),
  currencyCode: currency,
});

export const price = (context: RequestContext, dollars: number) =>
  money(context, convertPrice(context.currency, dollars));

/** The seed's current time. Dates are relative to it, so that responses do not change from day to day. */
const PRESENT = Date.parse('2026-09-01T09:00:00Z');

export const daysAgo = (days: number) =>
  new Date(PRESENT - days * 86_400_000).toISOString().replace('.000', '');
