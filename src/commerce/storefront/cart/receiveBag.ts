import type { CartWarning } from '@framework/commerce-datasource/cart/cartPayload';
import type { CartApiObjectFragment } from '@framework/commerce-datasource/operations/answers.generated';
import type { RequestStamp } from '@/commerce/products/queries/productUpdates';
import { cacheBag, isOutdated, noteBagChange } from './bagCache';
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
};

/**
 * Takes every bag that the shop gives, whoever has asked for it, and tells whether it is the newest. If the bag was changed
 * twice at once, nobody knows which of the answers has both changes: both are left out, and the bag is read.
 */
export function receiveBag({ cart, headers, request, stamp, warnings = [] }: Received): boolean {
  noteShortages(stamp, cart, warnings);
  const isNewest = !isOutdated(stamp);
  // A bag that is being read may lack the change.
  if (request) noteBagChange();
  if (!isNewest) return false;
  cacheBag(stamp, cart);
  if (request) {
    const shortage = new ShopifyError(warnings.filter(isShortage), request.press.message, headers);
    acceptShortage(request, cart, shortage);
  }
  settlePresses(cart);
  return true;
}
