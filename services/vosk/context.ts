import type { Session } from '@services/core/testSessions';
import { getUrl } from '@services/seed/images';
import type { Language } from '@services/seed/localizedText';
import { type Amount, convertPrice, formatAmount } from '@services/seed/prices';
import type { Store } from '@services/storefront/store';
import type { Position } from './distance';
import type { Member } from './members';

/** The settings of one request: the member, their location, and the region's stores. */
export type RequestContext = {
  session: Session;
  shop: Store;
  drawingStore: Store;
  /** The language of the response, except for achievements, which the app translates. */
  language: Language;
  member: Member;
  position?: Position;
  /** The URL at which the back-end was called. */
  origin?: string;
};

export const localMoney = ({ shop: { currency } }: RequestContext, amount: Amount) => ({
  amount: formatAmount(amount),
  currencyCode: currency,
});

/** Converts dollars into the shop's currency. */
export const money = (context: RequestContext, dollars: number) =>
  localMoney(context, dollars && convertPrice(context.shop.currency, dollars));

/** Returns the URL of a file on the image host. In the data, images have no file extension. */
export const imageAt = (path: string) => getUrl({ path: path.includes('.') ? `/${path}` : `/${path}.jpg` });

/** Returns the URL of another local service, on the same port as the back-end. */
export const serviceAt = ({ origin = 'http://vosk.localhost' }: RequestContext, host: string): string =>
  origin.replace('//vosk.', `//${host}.`);
