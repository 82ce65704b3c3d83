import type { CartWarning } from '@framework/commerce-datasource/cart/cartPayload';
import type { CartApiObjectFragment } from '@framework/commerce-datasource/operations/answers.generated';
import type { RequestStamp } from '@/commerce/products/queries/productUpdates';
import { cacheBag, getLastLines, isOutdated, noteBagChange } from './bagCache';
import { readLines } from './bagLines';
import { noteShortages } from './bagNotices';
import { acceptShortage, type ChangeRequest, settlePresses } from './presses';
import type { Answer } from './requests';

type Received = {
  cart: CartApiObjectFragment;
  /** When it was requested. */
  stamp: RequestStamp;
  /** The shop's words on what it has changed otherwise than it was asked. */
  warnings?: readonly CartWarning[];
  /** The change to which it is the answer; nothing if the bag was just read. */
  request?: ChangeRequest;
  headers?: Answer['headers'];
  /** For whom it was read, if it is to be paid. */
  buyer?: string;
};

const hasSameLines = (cart: CartApiObjectFragment): boolean =>
  JSON.stringify(readLines(cart)) === JSON.stringify(getLastLines());

/** Takes every bag that the shop gives, whoever has asked for it, and ends the presses that have what they want. */
export function receiveBag({ buyer, cart, headers, request, stamp, warnings = [] }: Received): void {
  noteShortages(stamp, cart, warnings);
  if (isOutdated(stamp, buyer)) {
    // Of two answers to changes, nobody knows which one has both: the bag is read, unless that was done meanwhile.
    if (request && !hasSameLines(cart)) noteBagChange();
    return;
  }
  cacheBag(stamp, cart, { buyer, isChanged: request !== undefined });
  if (request) acceptShortage(request, { cart, headers, warnings });
  settlePresses(cart);
}
