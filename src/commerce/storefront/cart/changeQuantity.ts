import { runExclusive } from '@framework/storage/runExclusive';
import { ShopifyAPIError } from '@framework/storefront-api/ShopifyAPIError';
import { isCancel } from 'axios';
import { createBackoff } from '@/core/changes/createBackoff';
import { ExplainedError } from '@/core/changes/ExplainedError';
import { HANGING_MS } from '@/core/changes/hedgeRequest';
import { isOutcomeUnknown } from '@/core/changes/isOutcomeUnknown';
import { NoResponseError } from '@/core/changes/NoResponseError';
import { queueChange, withPressTimeout } from '@/core/changes/queueChange';
import { duringSession, SessionOverError } from '@/core/session/session';
import { TimeoutError, withTimeout } from '@/core/utilities/timing';
import { i18n, keys } from '@/i18n/i18n';
import {
  cacheBag,
  invalidateAndRefreshBag,
  invalidateBag,
  isBagCurrent,
  isReadOutdated,
  tick,
  wasInvalidatedSince,
} from './bagCache';
import { type Cart, findLine, getLineQuantity } from './bagLines';
import { addStockNotices, findShortages } from './bagNotices';
import { handleMissingBag } from './missingBag';
import { getBagId, isPricedForShopper, setBagId } from './ownBag';
import {
  fail,
  getPresses,
  isPending,
  type PlannedLine,
  type Press,
  planLines,
  type QuantityChange,
  resolveBagPresses,
  resolveLinePresses,
  resumeTimedOutPress,
  storeRefusal,
} from './presses';
import { getCurrentBag, receiveBag, removeSoldOut } from './readBag';
import { ShopifyError } from './ShopifyError';
import { type BagResponse, isCartMissing, NEW_BAG_REFUSED, requestLines, requirePayload } from './sendChange';

/*
 * Changes the quantity of lines when the shopper presses a button, for example by 2, or to 3. Presses take turns, and
 * one request is sent at a time:
 *
 *   changeQuantity     waits until the press has succeeded or failed, for ten seconds at most
 *     takeTurns          repeats the next step, in turn with the other presses, until this one has ended
 *       sendRequest        calculates the line's quantity from the current bag, and requests it
 *         acceptResponse     caches the changed bag, and ends the presses that have succeeded or failed
 *
 * After a lost response, the next turn reads the bag, and requests only what is missing. If an older request still
 * changes the bag after that, the next read shows it.
 */

/** Changes the quantity of a line. */
export async function changeQuantity(change: QuantityChange): Promise<void> {
  const press: Press = { ...change, batch: change.batch ?? {}, failures: 0, reject() {}, resolve() {} };
  resumeTimedOutPress(press);
  const end = new Promise<void>((resolve, reject) => Object.assign(press, { reject, resolve }));
  getPresses().add(press);
  void takeTurns(press);
  try {
    await withPressTimeout(() => end, change.pressedAt);
  } catch (error) {
    press.hasNoResponse = error instanceof NoResponseError;
    throw press.refusal ?? error;
  } finally {
    getPresses().delete(press);
  }
}

async function takeTurns(press: Press): Promise<void> {
  const backOff = createBackoff();
  const turn = async () => {
    try {
      if (isPending(press)) await sendRequest(press);
    } catch (error) {
      // With an outdated bag or an unknown outcome, the next turn reads the bag, which decides.
      if (press.refusal || (isBagCurrent() && !isOutcomeUnknown(error))) fail(press, error);
      // The change may still take effect, so the bag is read a little later.
      else if (!(error instanceof TimeoutError)) await backOff();
    }
  };
  while (isPending(press)) await runExclusive('bag', turn);
}

/** Waits for a request, but throws a `TimeoutError` if it hangs. */
const withHangTimeout = <T>(request: Promise<T>): Promise<T> =>
  withTimeout(duringSession(request), HANGING_MS, 'The shop does not answer.');

async function sendRequest(press: Press): Promise<void> {
  const cart = await withHangTimeout(getCurrentBag());
  if (!cart && press.kind === 'set') {
    cacheBag();
    throw new ExplainedError(i18n.string(keys.cart.gone));
  }
  resolveBagPresses(cart);
  if (!isPending(press)) return;
  if (press.refusal) throw press.refusal;
  // Without a bag, nothing shows whether the request has succeeded, so it is repeated until the press times out.
  if (cart && press.failures === 2) throw new Error('The bag was not changed.');
  // The line has left the bag, or was in another bag.
  if (press.kind === 'set' && !findLine(cart, press)) throw new ShopifyAPIError(press.message);
  const change = { cart, lines: planLines(press, cart), press, requestedAt: tick() };
  const response = duringSession(requestLines(change.lines, cart?.id));
  try {
    await acceptResponse(change, await withHangTimeout(response));
  } catch (error) {
    if (cart && isOutcomeUnknown(error)) invalidateBag();
    if (error instanceof TimeoutError) void acceptLateResponse(change, response);
    else press.failures += 1;
    throw error;
  }
}

/** The lines that are requested. Without a `cart`, the shop makes a new bag. */
type Change = { cart?: Cart; lines: PlannedLine[]; press: Press; requestedAt: number };

/**
 * Accepts the late response to a request. If the bag was read or changed since, it is read again instead, since the
 * cached bag may lack this change.
 */
async function acceptLateResponse(change: Change, response: Promise<BagResponse>): Promise<void> {
  const hungAt = tick();
  try {
    const lateResponse = await response;
    if (!isReadOutdated(hungAt))
      return await acceptResponse({ ...change, requestedAt: hungAt }, lateResponse);
  } catch (error) {
    // Aborted by the next request, or by a sign-out.
    if (isCancel(error) || error instanceof SessionOverError) return;
  }
  if (change.cart) invalidateAndRefreshBag();
}

/** Caches the changed bag, and ends the presses that have succeeded or failed. */
async function acceptResponse(
  { cart, lines, press, requestedAt }: Change,
  response: BagResponse,
): Promise<void> {
  const { headers, payload } = response;
  if (cart && isCartMissing(response)) return handleMissingBag(cart.id);
  // By the time of a late response, the shopper may have another bag, or have paid for one.
  if ((await getBagId()) !== cart?.id) return;
  const message = cart ? press.message : NEW_BAG_REFUSED;
  if (payload?.userErrors.length) {
    // An older request may have been successful, so the next turn reads the bag before the press fails.
    invalidateBag();
    return storeRefusal(lines, new ShopifyError(payload.userErrors, message, headers));
  }
  if (cart && wasInvalidatedSince(requestedAt)) return invalidateBag();
  const { cart: changed, warnings } = requirePayload(message, response);
  if (!cart) await setBagId(changed.id);
  addStockNotices(cart, changed, warnings);
  receiveBag(changed);
  for (const line of lines) {
    const shortageError = new ShopifyError(findShortages(changed, line, warnings), message, headers);
    resolveLinePresses(line.presses, getLineQuantity(changed, line), shortageError);
  }
  // The response to a press that has timed out may also end newer ones.
  resolveBagPresses(changed);
  // Awaited, so that the next turn starts with the new bag.
  await withHangTimeout(removeSoldOut(changed)).catch(invalidateAndRefreshBag);
  if (!(await isPricedForShopper(changed))) invalidateAndRefreshBag();
}

/** Changes anything but quantities, such as attributes. Does nothing without a bag. */
export const changeDetails = (message: string, send: (cart: Cart) => Promise<BagResponse>) =>
  queueChange('bag', async (withinTimeout) => {
    const cart = await withinTimeout(getCurrentBag());
    if (!cart) return;
    invalidateBag();
    const response = await withinTimeout(send(cart));
    if (isCartMissing(response)) await handleMissingBag(cart.id);
    else receiveBag(requirePayload(message, response).cart);
  });
