import { addressOf } from '@services/seed/pictures';
import { type Amount, amountText, priceIn } from '@services/seed/prices';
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

export const localMoney = ({ shop: { currency } }: Scope, amount: Amount) => ({
  amount: amountText(amount),
  currencyCode: currency,
});

export const money = (scope: Scope, dollars: number) =>
  localMoney(scope, dollars && priceIn(scope.shop.currency, dollars));

/** The pictures of the program are those of the shop; films and papers are named with their ending. */
export const pictureAt = (path: string) =>
  addressOf({ path: path.includes('.') ? `/${path}` : `/${path}.jpg` });

/** Another of the services, from where the back-end was asked. */
export const serviceAt = ({ origin = 'http://vosk.localhost' }: Scope, host: string): string =>
  origin.replace('//vosk.', `//${host}.`);
