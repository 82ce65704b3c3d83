import { type CartWarning, isCartLost } from '@framework/commerce-datasource/cart/cartPayload';
import type { CartApiObjectFragment } from '@framework/commerce-datasource/operations/answers.generated';
import type { RequestStamp } from '@/commerce/products/queries/productUpdates';
import { HANGING_MS } from '@/core/changes/hedgeRequest';
import { duringSession } from '@/core/session/session';
import { delay } from '@/core/utilities/timing';
import { cacheBag, getLastLines, invalidateAndCatchUp, invalidateBag, isOutdated } from './bagCache';
import { readLines } from './bagLines';
import { noteShortages } from './bagNotices';
import { type ChangeRequest, checkForShortage, noteRefusal } from './changeRequests';
import { forgetLostBag } from './lostBag';
import { getBagId, setBagId } from './ownBag';
import type { Shop } from './readBag';
import { ShopifyError } from './ShopifyError';
import { type Answer, NEW_BAG_REFUSED, requirePayload } from './sendChange';
import { noteSoldOut, removeSoldOut, withoutSoldOut } from './soldOutLines';
import { compareWithBag, completeTask } from './tasks';
import { bindToNewBag } from './trackedLines';

type Cart = CartApiObjectFragment;

type Received = {
  cart: Cart;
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

const hasSameLines = (cart: Cart): boolean =>
  JSON.stringify(readLines(cart)) === JSON.stringify(getLastLines());

/** Takes every bag that the shop gives, whoever has asked for it, and ends the tasks that have what they want. */
export function receiveBag({ buyer, cart, headers, request, stamp, warnings = [] }: Received): void {
  // The notices compare it with the cached bag, and so come first.
  noteShortages(stamp, cart, warnings);
  if (isOutdated(stamp, buyer)) {
    // Of two answers to changes, nobody knows which one has both: the bag is read, unless that was done meanwhile.
    if (request && !hasSameLines(cart)) invalidateBag();
    return;
  }
  cacheBag(stamp, cart, { buyer, isChanged: request !== undefined });
  if (request) checkForShortage(request, { cart, headers, warnings });
  compareWithBag(cart);
}

/** Takes the answer to a change, whenever it comes. A refusal is only noted. Any other failure is thrown. */
export async function receiveAnswer(
  shop: Shop,
  request: ChangeRequest,
  stamp: RequestStamp,
  answer: Promise<Answer>,
): Promise<void> {
  try {
    await receiveChangedBag(shop, request, stamp, await answer);
  } catch (error) {
    // The change may have been made all the same.
    invalidateBag();
    if (!(error instanceof ShopifyError)) throw error;
    noteRefusal(request, error);
  }
}

async function receiveChangedBag(
  shop: Shop,
  request: ChangeRequest,
  stamp: RequestStamp,
  { headers, payload }: Answer,
): Promise<void> {
  const { before, task, served } = request;
  // The next request makes a new bag.
  if (before && isCartLost(payload?.userErrors)) return forgetLostBag(before.id);
  const { cart, warnings } = requirePayload(before ? task.message : NEW_BAG_REFUSED, { headers, payload });
  // By the time of a late answer, the shopper may have another bag, or have paid for one.
  if ((await getBagId()) !== before?.id) return;
  if (!before) {
    // The shopper may have paid for the same pieces in another bag.
    if (served.every(({ state }) => state === 'done') || !bindToNewBag(cart)) return;
    await setBagId(cart.id);
  }
  noteSoldOut(cart, stamp);
  const removal = duringSession(removeSoldOut(shop, cart)).catch(invalidateAndCatchUp);
  if (task.change.kind === 'other') completeTask(task);
  receiveBag({ cart: withoutSoldOut(cart), headers, request, stamp, warnings });
  // The next request waits for the removal: that would also take out a product which has come back.
  await Promise.race([removal, delay(HANGING_MS)]);
}
