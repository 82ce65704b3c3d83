import { isCartGone } from '@framework/commerce-datasource/cart/cartPayload';
import { ShopifyAPIError } from '@framework/commerce-datasource/records/ShopifyAPIError';
import { runExclusive } from '@framework/storage/runExclusive';
import { createBackoff } from '@/core/changes/createBackoff';
import { ExplainedError } from '@/core/changes/ExplainedError';
import { HANGING_MS } from '@/core/changes/hedgeRequest';
import { isOutcomeUnknown } from '@/core/changes/isOutcomeUnknown';
import { NoAnswer } from '@/core/changes/NoAnswer';
import { withPressTimeout } from '@/core/changes/pressTimeout';
import { queueChange } from '@/core/changes/queueChange';
import { duringSession } from '@/core/session/session';
import { TimeoutError, withTimeout } from '@/core/utilities/timing';
import { i18n, keys } from '@/i18n/i18n';
import {
  getLastBag,
  getTrustedBag,
  hasChangedSince,
  invalidateAndCatchUp,
  invalidateBag,
  isBagKnown,
  isOutdated,
  noteFailure,
  triggerCatchUp,
} from './bagCache';
import { type Cart, countPieces, findLine } from './bagLines';
import { addStockNotices, findShortages } from './bagNotices';
import { forgetGoneBag } from './goneBag';
import { getBagId, isPricedForShopper, setBagId } from './ownBag';
import {
  continueRepeated,
  fail,
  getPresses,
  isPending,
  type PlannedLine,
  type Press,
  planLines,
  refuse,
  settleBag,
  settleLine,
  type Wish,
} from './presses';
import { getCurrentBag, receiveBag, type Shop } from './readBag';
import { ShopifyError } from './ShopifyError';
import { type BagResponse, NEW_BAG_REFUSED, requestLines, requirePayload } from './sendChange';
import { removeSoldOut } from './soldOutLines';

/**
 * Carries out what the shopper presses: a wish for a line, such as "2 more", or "set it to 3". Presses take turns, and one request is
 * sent at a time:
 *
 *   carryOut        takes turns with the other presses, until this one has ended, or its ten seconds are over
 *     takeTurn        makes a quantity of the wish, from the bag as it is then
 *       changeLines     requests that, and caches the changed bag
 *
 * After a failed request or a timeout, the next turn reads the bag, and what is there counts. What it lacks is requested once more. There
 * are no corrections later: what an older request still changes becomes visible.
 */

/** Carries out a press, and returns the changed bag. */
export async function carryOut(wish: Wish): Promise<Cart | undefined> {
  const press: Press = { ...wish, batch: wish.batch ?? {}, failures: 0, reject() {}, resolve() {} };
  continueRepeated(press);
  const end = new Promise<void>((resolve, reject) => Object.assign(press, { reject, resolve }));
  const presses = getPresses().add(press);
  void takeTurns(press);
  try {
    await withPressTimeout(() => end, wish.pressedAt);
    return getLastBag();
  } catch (error) {
    press.hasNoResponse = error instanceof NoAnswer;
    // After a failure, the store refetches the bag. If the cached one is current, it takes that instead.
    if (getTrustedBag()) triggerCatchUp();
    throw press.refusal ?? error;
  } finally {
    presses.delete(press);
  }
}

async function takeTurns(press: Press): Promise<void> {
  const backOff = createBackoff();
  const turn = async () => {
    try {
      if (isPending(press)) await takeTurn(press);
    } catch (error) {
      if (press.refusal || (isBagKnown() && !isOutcomeUnknown(error))) fail(press, error);
      // The change may still arrive, so the bag is read a little later.
      else if (!(error instanceof TimeoutError)) await backOff();
    }
  };
  while (isPending(press)) await runExclusive('bag', turn);
}

/** Waits for a request, until that hangs: then it fails with a `TimeoutError`. */
const inTime = <T>(request: Promise<T>): Promise<T> =>
  withTimeout(duringSession(request), HANGING_MS, 'The shop does not answer.');

/** The lines that are requested. Without a `cart`, the shop makes a new bag. After its turn, a response `isLate`. */
type Change = { cart?: Cart; isLate: boolean; lines: PlannedLine[]; press: Press; request: number };

async function takeTurn(press: Press): Promise<void> {
  const cart = await inTime(getCurrentBag(press.shop));
  if (!cart && press.kind === 'set') throw new ExplainedError(i18n.string(keys.cart.gone));
  settleBag(cart);
  if (!isPending(press)) return;
  // Only now, since an earlier request may have been successful.
  if (press.refusal) throw press.refusal;
  if (press.failures === 2) throw cart ? new Error('The bag was not changed.') : new NoAnswer();
  // The line has left the bag, or was in another one.
  if (press.kind === 'set' && !findLine(cart, press)) throw new ShopifyAPIError(press.message);
  const lines = planLines(press, cart);
  const change: Change = { cart, isLate: false, lines, press, request: invalidateBag() };
  try {
    await inTime(changeLines(change));
  } catch (error) {
    change.isLate = error instanceof TimeoutError;
    if (!change.isLate) press.failures += 1;
    // What was read meanwhile may lack the change.
    else if (cart && isBagKnown()) invalidateBag();
    throw error;
  }
}

/** Sends a request, and accepts its response, also if that comes late. */
async function changeLines(change: Change): Promise<void> {
  const { cart, lines, press, request } = change;
  // Whether anybody still waits for the response when it comes.
  let isAwaited = true;
  const response = duringSession(requestLines(press.shop, lines, cart?.id)).finally(() => {
    isAwaited = lines.some(({ presses }) => presses.some(isPending));
  });
  try {
    await receive(change, await response);
  } catch (error) {
    if (error instanceof ShopifyError) return refuse(lines, error);
    noteFailure(request, isOutcomeUnknown(error));
    throw error;
  } finally {
    // What nobody waits for any more becomes visible from here.
    if (!isAwaited) triggerCatchUp();
  }
}

async function receive(
  { cart, isLate, lines, press, request }: Change,
  response: BagResponse,
): Promise<void> {
  if (cart && isCartGone(response.payload?.userErrors)) return forgetGoneBag(cart.id);
  // By the time of a late response, the shopper may have another bag, or have paid for one.
  if ((await getBagId()) !== cart?.id) return;
  if (isLate ? isOutdated(request) : hasChangedSince(request)) return void invalidateBag();
  const { cart: changed, warnings } = requirePayload(cart ? press.message : NEW_BAG_REFUSED, response);
  if (!cart) await setBagId(changed.id);
  addStockNotices(cart, changed, warnings);
  receiveBag(changed, request, true);
  for (const line of lines) {
    const reasons = findShortages(changed, line, warnings);
    const shortage = new ShopifyError(reasons, press.message, response.headers);
    settleLine(line.presses, countPieces(changed, line), shortage);
  }
  settleBag(changed);
  // The next turn begins after this.
  await removeSoldOut(press.shop, changed).catch(invalidateAndCatchUp);
  if (!(await isPricedForShopper(changed))) invalidateAndCatchUp();
}

/** Changes something else than quantities, such as attributes. Does nothing without a bag. */
export const changeDetails = (shop: Shop, message: string, send: (cart: Cart) => Promise<BagResponse>) =>
  queueChange('bag', async (inTime) => {
    const cart = await inTime(getCurrentBag(shop));
    if (!cart) return undefined;
    const request = invalidateBag();
    const response = await inTime(send(cart));
    if (isCartGone(response.payload?.userErrors)) await forgetGoneBag(cart.id);
    else receiveBag(requirePayload(message, response).cart, request, true);
    return getLastBag();
  });
