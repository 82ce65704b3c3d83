import type { CartWarning } from '@framework/commerce-datasource/cart/cartPayload';
import type { CartApiObjectFragment } from '@framework/commerce-datasource/operations/answers.generated';
import type { RequestStamp } from '@/commerce/products/queries/productUpdates';
import { cacheBag, getLastLines, isOutdated, noteBagChange } from './bagCache';
import { readLines } from './bagLines';
import { isShortage, noteShortages } from './bagNotices';
import { acceptShortage, type ChangeRequest, settlePresses } from './presses';
import type { Answer } from './requests';
import { ShopifyError } from './ShopifyError';

type Received = {
  cart: CartApiObjectFragment;
  /** When it was requested. */
  stamp: RequestStamp;
  /** What the shop has changed otherwise than it was asked. */
  warnings?: readonly CartWarning[];
  /** The change to which it is the answer; nothing if the bag was just read. */
  request?: ChangeRequest;
  headers?: Answer['headers'];
  /** For whom it was read, if it is to be paid. */
  buyer?: string;
};

const hasSameLines = (cart: CartApiObjectFragment): boolean =>
  JSON.stringify(readLines(cart)) === JSON.stringify(getLastLines());

/**
 * Takes every bag that the shop gives, whoever has asked for it. If it was changed twice at once, nobody knows which of the answers
 * has both changes: then it is read.
 */
export function receiveBag({ buyer, cart, headers, request, stamp, warnings = [] }: Received): void {
  noteShortages(stamp, cart, warnings);
  const isLate = isOutdated(stamp, buyer);
  // A late answer brings nothing new if a bag that was read meanwhile has its change.
  if (isLate && hasSameLines(cart)) return;
  // A bag that is just being read may lack the change.
  if (request) noteBagChange();
  if (isLate) return;
  cacheBag(stamp, cart, buyer);
  if (request) {
    const shortage = new ShopifyError(warnings.filter(isShortage), request.press.message, headers);
    acceptShortage(request, cart, shortage);
  }
  settlePresses(cart);
}
