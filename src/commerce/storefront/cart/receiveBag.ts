import { type CartWarning, isCartGone } from '@framework/commerce-datasource/cart/cartPayload';
import type { CartApiObjectFragment } from '@framework/commerce-datasource/operations/answers.generated';
import type { RequestStamp } from '@/commerce/products/queries/productUpdates';
import { HANGING_MS } from '@/core/changes/hedgeRequest';
import { duringSession } from '@/core/session/session';
import { delay } from '@/core/utilities/timing';
import { cacheBag, getLastLines, invalidateAndCatchUp, invalidateBag, isOutdated } from './bagCache';
import { readLines } from './bagLines';
import { addStockNotices } from './bagNotices';
import { forgetGoneBag } from './goneBag';
import { getBagId, setBagId } from './ownBag';
import type { Shop } from './readBag';
import { ShopifyError } from './ShopifyError';
import { type Answer, type ChangeRequest, NEW_BAG_REFUSED, requirePayload } from './sendChange';
import { findShortages, handleRefusal, type Shortages, settleTasks } from './settleTasks';
import { noteSoldOut, removeSoldOut, withoutSoldOut } from './soldOutLines';
import { completeTask } from './tasks';
import { bindToNewBag } from './trackedLines';

/**
 * Takes the bags that the shop gives:
 *
 *   receiveAnswer        takes the answer to a change, whenever it comes
 *     handleRefusal        notes why the shop has refused the change
 *     findShortages        tells which lines have fewer pieces than the shop was asked for
 *     receiveBag           caches the bag; also one that was just read (`refreshBagCache`)
 *       settleTasks          ends the tasks whose outcome it shows
 */

type Cart = CartApiObjectFragment;

/** A refusal is only noted. Any other failure is thrown. */
export async function receiveAnswer(
  shop: Shop,
  request: ChangeRequest,
  stamp: RequestStamp,
  answer: Promise<Answer>,
): Promise<void> {
  const { bagBefore, served, task } = request;
  try {
    const { headers, payload } = await answer;
    // The next request makes a new bag.
    if (bagBefore && isCartGone(payload?.userErrors)) return await forgetGoneBag(bagBefore.id);
    const message = bagBefore ? task.message : NEW_BAG_REFUSED;
    const { cart, warnings } = requirePayload(message, { headers, payload });
    // By the time of a late answer, the shopper may have another bag, or have paid for one.
    if ((await getBagId()) !== bagBefore?.id) return;
    if (!bagBefore) {
      // Another request has brought the same pieces in another bag, which may be paid for by now.
      // A task that has failed with "There is no answer" still needs it.
      const isNeeded = served.some(({ state }) => state !== 'done');
      if (!isNeeded || !bindToNewBag(cart)) return;
      await setBagId(cart.id);
    }
    noteSoldOut(cart, stamp);
    const removal = duringSession(removeSoldOut(shop, cart)).catch(invalidateAndCatchUp);
    if (task.change.kind === 'other') completeTask(task);
    const shortages = findShortages(request, { cart, headers, warnings });
    receiveBag({ cart: withoutSoldOut(cart), isAnswerToChange: true, shortages, stamp, warnings });
    // The next request waits for the removal: that would also take out a product which has come back.
    await Promise.race([removal, delay(HANGING_MS)]);
  } catch (error) {
    // The next turn reads the bag: the change may have been made all the same, also if another copy of the request was refused.
    invalidateBag();
    if (!(error instanceof ShopifyError)) throw error;
    handleRefusal(request, error);
  }
}

type Received = {
  cart: Cart;
  /** When it was requested. */
  stamp: RequestStamp;
  /** The shop's words on what it has changed otherwise than it was asked. */
  warnings?: readonly CartWarning[];
  /** Why lines have fewer pieces than this answer's request has asked for. */
  shortages?: Shortages;
  /** If not, the bag was just read. */
  isAnswerToChange?: boolean;
  /** For whom it was read, if it is to be paid. */
  buyer?: string;
};

const hasSameLines = (cart: Cart): boolean =>
  JSON.stringify(readLines(cart)) === JSON.stringify(getLastLines());

export function receiveBag({
  buyer,
  cart,
  isAnswerToChange,
  shortages,
  stamp,
  warnings = [],
}: Received): void {
  // The notices compare it with the cached bag, and so come first: before it is known which tasks fail.
  addStockNotices(stamp, cart, warnings);
  if (isOutdated(stamp, buyer)) {
    // Of two answers to changes, nobody knows which one has both: the bag is read, unless that was done meanwhile.
    if (isAnswerToChange && !hasSameLines(cart)) invalidateBag();
    return;
  }
  cacheBag(stamp, cart, { buyer, isAnswerToChange });
  settleTasks(cart, shortages);
}
