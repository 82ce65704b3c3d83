import { isCartLost } from '@framework/commerce-datasource/cart/cartPayload';
import { runExclusive } from '@framework/storage/runExclusive';
import { notifyTabs, runExclusiveAcrossTabs } from '@platform/device/tabs';
import { type RequestStamp, stampRequest } from '@/commerce/products/queries/productUpdates';
import { HANGING_MS } from '@/core/changes/hedgeRequest';
import { isOutcomeUnknown } from '@/core/changes/isOutcomeUnknown';
import { NoAnswer } from '@/core/changes/NoAnswer';
import { PRESS_TIMEOUT_MS } from '@/core/changes/pressTimeout';
import { duringSession, perSession } from '@/core/session/session';
import { delay } from '@/core/utilities/timing';
import { awaitNextBag, getCachedBag, invalidateAndCatchUp, noteBagChange, triggerCatchUp } from './bagCache';
import { forgetLostBag } from './lostBag';
import { getBagId, setBagId } from './ownBag';
import {
  adoptNewBag,
  type ChangeRequest,
  completePress,
  failPress,
  getWaitingPresses,
  hasUncheckedLines,
  isPending,
  noteRefusal,
  noteRequestEnd,
  type Press,
  setPending,
  settlePresses,
  takeNextRequest,
} from './presses';
import {
  getKnownBag,
  type KnownBag,
  removeSoldOutLines,
  requestBag,
  type Shop,
  withoutSoldOut,
} from './readBag';
import { receiveBag } from './receiveBag';
import { type Answer, NEW_BAG_REFUSED, requirePayload, sendChange } from './requests';
import { ShopifyError } from './ShopifyError';

/**
 * Makes the shop's bag match what the shopper wants (`presses.ts`). As long as presses wait, one request after another is sent:
 * for the bag, if it isn't cached, or else for what it lacks.
 *
 * What becomes of a request:
 *
 *   answered   The bag in the answer is cached, and ends the presses that have all they want (`receiveBag`).
 *   refused    The bag is read, and has the last word.
 *   lost       Its presses rest. Then the bag is read, and if it still lacks the change, that is sent once more.
 *   failed     Its presses fail.
 *   late       After 4.5 seconds, the next request goes out beside it. Its answer counts when it comes.
 */

/** Waits until a press is done. It fails after ten seconds, which begin at `pressedAt` if something else came first. */
export async function carryOut(shop: Shop, press: Press, pressedAt = performance.now()): Promise<void> {
  const left = PRESS_TIMEOUT_MS - (performance.now() - pressedAt);
  const timer = setTimeout(() => {
    failPress(press, press.refusal?.error ?? new NoAnswer());
    // The bag may have all that the other presses want.
    void compare();
  }, left);
  void compare().then(() => work(shop));
  const failure = await duringSession(press.end).finally(() => clearTimeout(timer));
  // A late request may have changed lines: they are repaired as the bag is read. If a repair has failed, that would go on and on.
  const hasUnchecked = hasUncheckedLines();
  if (failure ? !hasUnchecked && getCachedBag() : hasUnchecked) triggerCatchUp();
  if (failure) throw failure.error;
}

/** Sends one request after another, in all browser tabs together: they make no bag each, and no reading lacks a change. */
export const inTurn = <T>(send: () => Promise<T>): Promise<T> =>
  runExclusive('bag', () => runExclusiveAcrossTabs('bag', send));

const getWorker = perSession(() => ({ isBusy: false }));

/** Sends requests as long as presses wait, and the session lasts. */
async function work(shop: Shop): Promise<void> {
  const worker = getWorker();
  if (worker.isBusy) return;
  worker.isBusy = true;
  while (worker === getWorker() && getWaitingPresses().length) {
    await inTurn(() => takeTurn(shop)).catch((error) => {
      for (const press of getWaitingPresses()) failPress(press, error);
    });
  }
  worker.isBusy = false;
}

/** Ends the presses that have all they want, if the bag is known. */
async function compare(): Promise<KnownBag | undefined> {
  const known = await getKnownBag();
  if (known) settlePresses(known.cart);
  return known;
}

async function takeTurn(shop: Shop): Promise<void> {
  const known = await compare();
  if (!known) return read(shop);
  const request = takeNextRequest(known.cart);
  if (request) await change(shop, request);
}

/** Waits for a request, and tells whether it has ended in time: before it hangs, and while somebody waits for it. */
const endsInTime = (request: Promise<unknown>, presses: readonly Press[]): Promise<boolean> =>
  Promise.race([
    Promise.allSettled([request]).then(() => true),
    Promise.race([delay(HANGING_MS), Promise.all(presses.map(({ end }) => end))]).then(() => false),
  ]);

/** Reads the bag. Any bag serves that arrives meanwhile. */
async function read(shop: Shop): Promise<void> {
  const presses = getWaitingPresses();
  const reading = Promise.race([requestBag(shop), awaitNextBag()]);
  if (await endsInTime(reading, presses)) await reading.catch((error) => followFailure(shop, presses, error));
}

/** After a request without an answer, presses rest for a moment: the shop may be about to make their change all the same. */
function followFailure(shop: Shop, presses: readonly Press[], error: unknown): void {
  for (const press of presses) {
    if (press.refusal || !isOutcomeUnknown(error)) failPress(press, press.refusal?.error ?? error);
    else void rest(shop, press);
  }
}

async function rest(shop: Shop, press: Press): Promise<void> {
  setPending(press, 'resting');
  await press.backOff();
  setPending(press, 'waiting');
  await work(shop);
}

async function change(shop: Shop, request: ChangeRequest): Promise<void> {
  const { before, presses } = request;
  const stamp = stampRequest();
  // From now on, it may change the bag at any time.
  if (before) noteBagChange(stamp);
  const answer = duringSession(sendChange(shop, request)).finally(() => {
    noteRequestEnd(request);
    notifyOtherTabs(request);
  });
  const accepted = async () => acceptAnswer(shop, request, stamp, await answer);
  if (await endsInTime(answer, presses)) {
    await accepted().catch((error) => {
      if (error instanceof ShopifyError) noteRefusal(request, error);
      else {
        const [first] = presses;
        first?.failures.push(error);
        followFailure(shop, presses.slice(0, 1), error);
      }
      noteBagChange();
    });
    return;
  }
  void Promise.all(presses.map(({ end }) => end)).then(() => notifyOtherTabs(request));
  void accepted()
    .catch((error) => {
      if (error instanceof ShopifyError) for (const press of presses) press.refusal = { error };
      else if (isOutcomeUnknown(error)) noteBagChange();
    })
    .finally(triggerCatchUp);
}

const notifyOtherTabs = ({ lines }: ChangeRequest): void =>
  notifyTabs(
    'bag',
    lines.map(({ target }) => target.goods.merchandiseId),
  );

async function acceptAnswer(
  shop: Shop,
  request: ChangeRequest,
  stamp: RequestStamp,
  { headers, payload }: Answer,
): Promise<void> {
  const { before, message, presses } = request;
  // The next request makes a new bag.
  if (before && isCartLost(payload?.userErrors)) return forgetLostBag(before.id);
  const { cart, warnings } = requirePayload(before ? message : NEW_BAG_REFUSED, { headers, payload });
  // By the time of a late answer, the shopper may have another bag, or have paid for one.
  if ((await getBagId()) !== before?.id) return;
  if (!before) {
    if (!adoptNewBag(cart, presses)) return;
    await setBagId(cart.id);
  }
  if (request.other) for (const press of presses) completePress(press);
  const removal = duringSession(removeSoldOutLines(shop, cart, stamp)).catch(invalidateAndCatchUp);
  receiveBag({ cart: withoutSoldOut(cart), headers, request, stamp, warnings });
  if (presses.some(isPending)) triggerCatchUp();
  // The next request waits for the removal: that would also take out a product which has come back.
  await Promise.race([removal, delay(HANGING_MS)]);
}
