import type { CartApiObjectFragment } from '@framework/commerce-datasource/operations/answers.generated';
import { notifyTabs, runExclusiveAcrossTabs } from '@platform/device/tabs';
import { stampRequest } from '@/commerce/products/queries/productUpdates';
import { HANGING_MS } from '@/core/changes/hedgeRequest';
import { isOutcomeUnknown } from '@/core/changes/isOutcomeUnknown';
import { PRESS_TIMEOUT_MS } from '@/core/changes/pressTimeout';
import { logInfo } from '@/core/logging/console';
import { duringSession, perSession } from '@/core/session/session';
import { delay } from '@/core/utilities/timing';
import { awaitNextBag, getCachedBag, getLastBag, noteChangeSent, triggerCatchUp } from './bagCache';
import { type ChangeRequest, createRequest, trackRequest } from './changeRequests';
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
import { sendChange } from './sendChange';
import { findMissedTargets, type Target } from './targets';

/**
 * Makes the shop's bag match what the shopper has pressed:
 *
 *   reconcileBag      adds a press to those that wait (`presses.ts`), and waits for its end
 *   giveNextTurn      gives one press after another its turn, as long as any waits
 *     takeTurn          ends the presses that have what they want, and sends one request for another press:
 *       askForBag         if the bag isn't cached
 *       askForChange      for what the bag lacks
 *
 * What becomes of a request for a change:
 *
 *   answered   The bag in the answer is cached, and ends all presses that have what they want (`receiveBag.ts`).
 *   short      The same, but the shop has fewer pieces: a press that has got none fails (`checkForShortage`).
 *   refused    The next turn reads the bag. If the line is as before, the press fails with the shop's reason.
 *   lost       The press rests for a moment, while others have their turn. Then the bag is read, and if it still lacks the change,
 *              that is sent once more. The press fails after two lost changes. A first bag can't be read: its id is lost, too.
 *   late       After 4.5 seconds, the next turn begins: the bag is read, and if it lacks the change, that is sent beside the late one.
 *              An answer that comes later still counts. What has come twice is taken out when the bag is read next (`repairBag`).
 *   failed     Any other failure ends the press.
 *
 * `tests/bag/` plays all of this at a local shop, and `presses.test.ts` the presses alone.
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
  if (press.change.kind !== 'read') notifyOtherTabs(press.target);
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

/** After so many changes whose answers were lost, a press fails. */
const MOST_LOST_CHANGES = 2;

async function takeTurn(shop: Shop): Promise<void> {
  const press = takeNextPress();
  if (!press) return;
  const known = await getKnownBag().catch((error: unknown) => failPress(press, error));
  if (known) settlePresses(known.cart);
  if (press.state !== 'pending') return;
  const request = known && press.change.kind !== 'read' ? createRequest(press, known.cart) : undefined;
  if (request && press.lostChanges.length >= MOST_LOST_CHANGES) {
    const wasNotMade = new Error('The bag was not changed.', { cause: press.lostChanges.at(-1) });
    // A new bag may have been made all the same: it can't be found without its id.
    return request.before ? failPress(press, wasNotMade) : giveUp(press);
  }
  try {
    await (request ? askForChange(shop, request) : askForBag(shop, press));
  } catch (error) {
    if (!isOutcomeUnknown(error)) return failPress(press, error);
    if (request) press.lostChanges.push(error);
    void rest(press);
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
  const stamp = stampRequest();
  if (request.before) noteChangeSent(stamp);
  const answer = trackRequest(request, duringSession(sendChange(shop, request)));
  const received = receiveAnswer(shop, request, stamp, answer);
  if (await endsInTime(answer, request.served)) return received;
  // The turn ends, but the answer still counts.
  void received.catch(logInfo).then(() => {
    triggerCatchUp();
    for (const { target } of request.lines) notifyOtherTabs(target);
  });
}

const notifyOtherTabs = (target?: Target): void => notifyTabs('bag', target && [target.goods.merchandiseId]);
