import type { CartApiObjectFragment } from '@framework/commerce-datasource/operations/answers.generated';
import { notifyTabs, runExclusiveAcrossTabs } from '@platform/device/tabs';
import { stampRequest } from '@/commerce/products/queries/productUpdates';
import { HANGING_MS } from '@/core/changes/hedgeRequest';
import { isOutcomeUnknown } from '@/core/changes/isOutcomeUnknown';
import { PRESS_TIMEOUT_MS } from '@/core/changes/pressTimeout';
import { logInfo } from '@/core/logging/console';
import { duringSession, perSession } from '@/core/session/session';
import { delay } from '@/core/utilities/timing';
import { awaitNextBag, getCachedBag, getLastBag, noteBagChange, triggerCatchUp } from './bagCache';
import { readLines } from './bagLines';
import { type ChangeRequest, createRequest, noteRefusal, refuse } from './changeRequests';
import {
  addPress,
  failPress,
  giveUp,
  hasWaitingPresses,
  type Press,
  type PressOptions,
  settlePresses,
  takeNextPress,
} from './presses';
import { getKnownBag, requestBag, type Shop } from './readBag';
import { receiveAnswer } from './receiveBag';
import { sendChange } from './requests';
import { ShopifyError } from './ShopifyError';
import { findMissedTargets } from './targets';

/**
 * Makes the shop's bag match what the shopper has pressed:
 *
 *   reconcileBag      adds a press to those that wait (`presses.ts`), and waits for its end
 *   giveNextTurn      gives one press after another its turn, as long as any waits
 *     takeTurn          compares the bag with what was pressed, and sends one request:
 *       askForBag         if the bag isn't cached
 *       askForChange      for what the bag lacks
 *         acceptAnswer      takes the bag in the answer, which ends all presses that have what they want (`receiveBag`)
 *
 * What becomes of a request without such an answer:
 *
 *   refused    The bag is read. If it is as before, the press fails with the shop's reason.
 *   lost       The press rests for a moment, while others have their turn. Then the bag is read, and if it still lacks the change,
 *              that is sent once more. The press fails after two lost changes.
 *   failed     Any other failure ends the press.
 *   late       After 4.5 seconds, the bag is read, and if it lacks the change, that is sent once more beside the late one. An answer
 *              that comes later still counts. What has come twice is taken out as the bag is read next (`repairBag`).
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
  giveNextTurn();
  await duringSession(press.end).finally(() => clearTimeout(timer));
  if (press.state === 'failed') {
    // The bag on show may be older than the cached one. But a catch-up also repairs lines: if that has failed, it would go on and on.
    if (getCachedBag() && press.change.kind !== 'repair') triggerCatchUp();
    throw press.error;
  }
  // Lines that a late request has changed are repaired as the bag is read.
  if (findMissedTargets(getLastBag()).length) triggerCatchUp();
  return getLastBag();
}

/** The worker gives the turns. Its shop is that of the newest press, since another country has another one. */
const getWorker = perSession((): { isBusy: boolean; shop?: Shop } => ({ isBusy: false }));

function giveNextTurn(): void {
  const worker = getWorker();
  const { isBusy, shop } = worker;
  if (!shop || isBusy || !hasWaitingPresses()) return;
  worker.isBusy = true;
  // Browser tabs take turns, too, so that they don't make a bag each.
  runExclusiveAcrossTabs('bag', () => takeTurn(shop))
    .catch(logInfo)
    .finally(() => {
      worker.isBusy = false;
      giveNextTurn();
    });
}

async function takeTurn(shop: Shop): Promise<void> {
  const press = takeNextPress();
  if (!press) return;
  try {
    const known = await getKnownBag();
    if (known) settlePresses(known.cart);
    if (press.state !== 'pending') return;
    if (!known || press.change.kind === 'read') await askForBag(shop, press);
    else if (press.lostChanges.length < 2) await askForChange(shop, createRequest(press, known.cart));
    // Without a bag, a new one may have been made all the same: it can't be found without its id.
    else if (!known.cart) giveUp(press);
    else throw new Error('The bag was not changed.', { cause: press.lostChanges.at(-1) });
  } catch (error) {
    if (isOutcomeUnknown(error)) void rest(press);
    else failPress(press, error);
  }
}

/** The shop may be about to make a lost change all the same. */
async function rest(press: Press): Promise<void> {
  press.isResting = true;
  await press.backOff();
  press.isResting = false;
  giveNextTurn();
}

/** Waits for a request, and tells whether it has ended in time: before it hangs, and while anybody waits for it. */
const endsInTime = (request: Promise<unknown>, presses: readonly Press[]): Promise<boolean> =>
  Promise.race([
    Promise.allSettled([request]).then(() => true),
    delay(HANGING_MS).then(() => false),
    Promise.all(presses.map(({ end }) => end)).then(() => false),
  ]);

/** Any bag that comes meanwhile serves, too, unless the press wants to pay. */
async function askForBag(shop: Shop, press: Press): Promise<void> {
  const buyer = press.change.kind === 'read' ? press.change.buyer : undefined;
  const reading = buyer ? requestBag(shop, buyer) : Promise.race([requestBag(shop), awaitNextBag()]);
  if (await endsInTime(reading, [press])) await reading;
}

async function askForChange(shop: Shop, request: ChangeRequest): Promise<void> {
  const { before, lines, press, served } = request;
  const stamp = stampRequest();
  // From now on, the shop may make the change at any time.
  if (before) noteBagChange(stamp);
  for (const { target } of lines) target.openRequests += 1;
  const answer = duringSession(sendChange(shop, request)).finally(() => {
    for (const { target } of lines) target.openRequests -= 1;
    notifyOtherTabs(request);
  });
  const received = answer
    .then((given) => receiveAnswer(shop, request, stamp, given))
    .catch((error) => {
      // The change may have been made all the same.
      noteBagChange();
      if (error instanceof ShopifyError) noteRefusal(request, error);
      throw error;
    });
  if (!(await endsInTime(answer, served))) {
    void received.catch(logInfo).then(triggerCatchUp);
    // The other tabs need not wait for an answer that nobody here waits for.
    void Promise.all(served.map(({ end }) => end)).then(() => notifyOtherTabs(request));
    return;
  }
  try {
    await received;
  } catch (error) {
    if (isOutcomeUnknown(error)) press.lostChanges.push(error);
    if (!(error instanceof ShopifyError)) throw error;
    await confirmRefusal(shop, request, error);
  }
}

/** The bag has the last word on a refusal: a browser may send a request twice, and the shop then refuses the second one. */
async function confirmRefusal(shop: Shop, request: ChangeRequest, error: ShopifyError): Promise<void> {
  await askForBag(shop, request.press);
  const known = await getKnownBag();
  const isAsBefore = JSON.stringify(readLines(known?.cart)) === JSON.stringify(readLines(request.before));
  if (known && isAsBefore) refuse(request, error);
}

const notifyOtherTabs = ({ lines }: ChangeRequest): void =>
  notifyTabs(
    'bag',
    lines.map(({ target }) => target.goods.merchandiseId),
  );
