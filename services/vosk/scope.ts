import { addressOf } from '@services/seed/pictures';
import { amountText, priceIn } from '@services/seed/prices';
import type { Store } from '@services/storefront/store';
import type { Member } from './members';
import type { Position } from './places';

/** For whom a request is answered, and from which region's stores. */
export type Scope = {
  shop: Store;
  drawingStore: Store;
  member: Member;
  position?: Position;
  /** Where the back-end was asked. */
  origin?: string;
};

export const money = ({ shop: { currency } }: Scope, dollars: number) => ({
  amount: amountText(dollars && priceIn(currency, dollars)),
  currencyCode: currency,
});

/** The pictures of the program are those of the shop; films and papers are named with their ending. */
export const pictureAt = (path: string) =>
  addressOf({ path: path.includes('.') ? `/${path}` : `/${path}.jpg` });

/** Another of the services, from where the back-end was asked. */
export const serviceAt = ({ origin = 'http://vosk.localhost' }: Scope, host: string): string =>
  origin.replace('//vosk.', `//${host}.`);
