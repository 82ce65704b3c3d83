import { isCartLost } from '@framework/commerce-datasource/cart/cartPayload';
import type { CartApiObjectFragment } from '@framework/commerce-datasource/operations/answers.generated';
import { notifyTabs, runExclusiveAcrossTabs } from '@platform/device/tabs';
import { type RequestStamp, stampRequest } from '@/commerce/products/queries/productUpdates';
import { HANGING_MS } from '@/core/changes/hedgeRequest';
import { isOutcomeUnknown } from '@/core/changes/isOutcomeUnknown';
import { PRESS_TIMEOUT_MS } from '@/core/changes/pressTimeout';
import { logInfo } from '@/core/logging/console';
import { duringSession, perSession } from '@/core/session/session';
import { delay } from '@/core/utilities/timing';
import {
  awaitNextBag,
  getCachedBag,
  getLastBag,
  invalidateAndCatchUp,
  noteBagChange,
  triggerCatchUp,
} from './bagCache';
import { forgetLostBag } from './lostBag';
import { getBagId, setBagId } from './ownBag';
import {
  addPress,
  type ChangeRequest,
  completePress,
  createRequest,
  failPress,
  giveUp,
  hasWaitingPresses,
  isPending,
  noteRefusal,
  type Press,
  type PressOptions,
  setPending,
  settlePresses,
  takeNextPress,
} from './presses';
import { getKnownBag, removeSoldOutLines, requestBag, type Shop, withoutSoldOut } from './readBag';
import { receiveBag } from './receiveBag';
import { type Answer, NEW_BAG_REFUSED, requirePayload, sendChange } from './requests';
import { ShopifyError } from './ShopifyError';
import { adoptNewBag, hasUncheckedLines, noteRequestEnd } from './targets';

/**
 * Makes the shop's bag match what the shopper has pressed:
 *
 *   reconcileBag       adds a press to those that wait (`presses.ts`), and waits for its end
 *
 *   giveTurns          as long as any press waits, gives one after another its turn
 *     takeTurn           compares the bag with what was pressed, and sends one request:
 *       askForBag          if the bag isn't cached
 *       askForChange       for what the bag lacks
 *
 * What becomes of a request:
 *
 *   answered   The bag in the answer is cached, and ends all presses that have what they want (`receiveBag`).
 *   refused    The bag is read. If it is as before, the press is refused.
 *   lost       The press rests for a moment, while others have their turn. Then the bag is read, and if it still lacks the change,
 *              that is sent once more. The press fails after two lost changes.
 *   failed     Any other failure ends the press.
 *   late       After 4.5 seconds, the bag is read, and if it lacks the change, that is sent once more beside the late one. An answer
 *              that comes later still counts: `triggerCatchUp` has `keepCartCurrent.ts` show the bag, and `repairBag` first takes out
 *              what has come twice.
 */

type Cart = CartApiObjectFragment;

/**
 * Carries out a press, and gives the bag that has its change; nothing if the shopper has no bag. The press fails ten
 * seconds after `pressedAt`.
 */
export async function reconcileBag(shop: Shop, options: PressOptions): Promise<Cart | undefined> {
  const press = addPress(options);
  const left = PRESS_TIMEOUT_MS - (performance.now() - press.pressedAt);
  const timer = setTimeout(() => giveUp(press), left);
  getWorker().shop = shop;
  giveTurns().catch(logInfo);
  const failure = await duringSession(press.end).finally(() => clearTimeout(timer));
  if (failure) {
    // The bag on show may be older than the cached one. But a catch-up also repairs lines: if that has failed, it would go on and on.
    if (getCachedBag() && press.change.kind !== 'repair') triggerCatchUp();
    throw failure.error;
  }
  // Lines that a late request has changed are repaired as the bag is read.
  if (hasUncheckedLines()) triggerCatchUp();
  return getLastBag();
}

/** The worker gives the turns. Its shop is that of the newest press, since another country has another one. */
const getWorker = perSession((): { isBusy: boolean; shop?: Shop } => ({ isBusy: false }));

async function giveTurns(): Promise<void> {
  const worker = getWorker();
  if (worker.isBusy) return;
  worker.isBusy = true;
  try {
    // The worker ends with its session. Browser tabs take turns, too, so that they don't make a bag each.
    while (worker === getWorker() && hasWaitingPresses()) {
      await runExclusiveAcrossTabs('bag', async () => worker.shop && takeTurn(worker.shop));
    }
  } finally {
    worker.isBusy = false;
  }
}

async function takeTurn(shop: Shop): Promise<void> {
  const press = takeNextPress();
  if (!press) return;
  try {
    const known = await getKnownBag();
    if (known) settlePresses(known.cart);
    if (!isPending(press)) return;
    if (known && press.change.kind !== 'read') await askForChange(shop, createRequest(press, known.cart));
    else await askForBag(shop, press);
  } catch (error) {
    if (isOutcomeUnknown(error)) void rest(press);
    else failPress(press, press.refusal ?? error);
  }
}

/** The shop may be about to make a lost change all the same. */
async function rest(press: Press): Promise<void> {
  setPending(press, 'resting');
  await press.backOff();
  setPending(press, 'waiting');
  await giveTurns();
}

/** Waits for a request, and tells whether it has ended in time: before it hangs, and while anybody waits for it. */
const endsInTime = (request: Promise<unknown>, presses: readonly Press[]): Promise<boolean> =>
  Promise.race([
    Promise.allSettled([request]).then(() => true),
    Promise.race([delay(HANGING_MS), Promise.all(presses.map(({ end }) => end))]).then(() => false),
  ]);

/** Any bag that comes meanwhile serves, too, unless the press wants to pay. */
async function askForBag(shop: Shop, press: Press): Promise<void> {
  const buyer = press.change.kind === 'read' ? press.change.buyer : undefined;
  const reading = buyer ? requestBag(shop, buyer) : Promise.race([requestBag(shop), awaitNextBag()]);
  if (await endsInTime(reading, [press])) await reading;
}

async function askForChange(shop: Shop, request: ChangeRequest): Promise<void> {
  const { before, press, served } = request;
  const stamp = stampRequest();
  // From now on, the shop may make the change at any time.
  if (before) noteBagChange(stamp);
  const answer = duringSession(sendChange(shop, request)).finally(() => {
    for (const { target } of request.lines) noteRequestEnd(target);
    notifyOtherTabs(request);
  });
  if (await endsInTime(answer, served)) {
    await handleAnswer(shop, request, stamp, answer).catch((error) => {
      if (isOutcomeUnknown(error)) press.lostChanges.push(error);
      throw error;
    });
  } else {
    void handleAnswer(shop, request, stamp, answer).catch(logInfo).then(triggerCatchUp);
    // The other tabs need not wait for an answer that nobody here waits for.
    void Promise.all(served.map(({ end }) => end)).then(() => notifyOtherTabs(request));
  }
}

const notifyOtherTabs = ({ lines }: ChangeRequest): void =>
  notifyTabs(
    'bag',
    lines.map(({ target }) => target.goods.merchandiseId),
  );

async function handleAnswer(
  shop: Shop,
  request: ChangeRequest,
  stamp: RequestStamp,
  answer: Promise<Answer>,
): Promise<void> {
  try {
    await applyAnswer(shop, request, stamp, await answer);
  } catch (error) {
    // The change may have been made all the same.
    noteBagChange();
    if (!(error instanceof ShopifyError)) throw error;
    noteRefusal(request, error);
  }
}

async function applyAnswer(
  shop: Shop,
  request: ChangeRequest,
  stamp: RequestStamp,
  { headers, payload }: Answer,
): Promise<void> {
  const { before, other, press, served } = request;
  // The next request makes a new bag.
  if (before && isCartLost(payload?.userErrors)) return forgetLostBag(before.id);
  const { cart, warnings } = requirePayload(before ? press.message : NEW_BAG_REFUSED, { headers, payload });
  // By the time of a late answer, the shopper may have another bag, or have paid for one.
  if ((await getBagId()) !== before?.id) return;
  if (!before) {
    // The shopper may have paid for the same pieces in another bag.
    if (served.every(({ state }) => state === 'done') || !adoptNewBag(cart)) return;
    await setBagId(cart.id);
  }
  if (other) completePress(press);
  const removal = duringSession(removeSoldOutLines(shop, cart, stamp)).catch(invalidateAndCatchUp);
  receiveBag({ cart: withoutSoldOut(cart), headers, request, stamp, warnings });
  // A press may wait for more, such as a newer one on "+". The bag on show doesn't.
  if (served.some(isPending)) triggerCatchUp();
  // The next request waits for the removal: that would also take out a product which has come back.
  await Promise.race([removal, delay(HANGING_MS)]);
}
