import type { CartApiObjectFragment } from '@framework/commerce-datasource/operations/answers.generated';
import { notifyTabs, runExclusiveAcrossTabs } from '@platform/device/tabs';
import { stampRequest } from '@/commerce/products/queries/productUpdates';
import { HANGING_MS } from '@/core/changes/hedgeRequest';
import { isOutcomeUnknown } from '@/core/changes/isOutcomeUnknown';
import { PRESS_TIMEOUT_MS } from '@/core/changes/pressTimeout';
import { logInfo } from '@/core/logging/console';
import { duringSession, perSession } from '@/core/session/session';
import { delay } from '@/core/utilities/timing';
import { awaitNextBag, getLastBag, getTrustedBag, noteChangeSent, triggerCatchUp } from './bagCache';
import { getKnownBag, refreshBagCache, type Shop } from './readBag';
import { receiveAnswer } from './receiveBag';
import { type ChangeRequest, createRequest, sendChange, trackRequest } from './sendChange';
import { giveUp, settleTasks } from './settleTasks';
import {
  addTask,
  failTask,
  getNextTask,
  noteLostChange,
  putBehind,
  restTask,
  type Task,
  type TaskOptions,
} from './tasks';
import { findWrongLines, type TrackedLine } from './trackedLines';

/**
 * Makes the shop's bag match what the shopper has pressed:
 *
 *   reconcileBag      makes a task of the press (`tasks.ts`), and waits for its end
 *   giveNextTurn      gives one task after another its turn, as long as any waits
 *     advance           does the next step for a task, unless the bag has what it wants:
 *       askForBag         if the cached bag may be outdated
 *       askForChange      for what the bag lacks
 *
 * Each bag that comes is compared with all tasks, and ends those whose outcome it shows (`settleTasks.ts`). For example, somebody
 * presses "Add to Bag" for a shirt, and the answer takes 7 seconds:
 *
 *   time    what happens                                            task      baseline   open requests   cached bag
 *   0 s     the bag has none: `askForChange` asks for 1             pending   0          1               isn't trusted
 *   4.5 s   the next turn reads the bag (`askForBag`)               pending   0          1               isn't trusted
 *   4.6 s   that has 1 shirt: `settleTasks` ends the task           done      1          1               is trusted
 *   7 s     the answer comes, and is outdated                       done      none       0               is trusted
 *
 * The baseline is the quantity without the task (`trackedLines.ts`).
 *
 * A request for a change ends in one of these ways:
 *
 *   answered   The bag has the change: the task is done.
 *   short      The shop has fewer pieces than were asked for: the task is done if it has brought any. If not, it fails.
 *   refused    The next turn reads the bag. If the line is as before, the task fails with the shop's reason.
 *   lost       There was no answer, or a fault at the shop (`noteLostChange`). The task rests for a moment, while others have their
 *              turn (`restTask`). Then the bag is read. If it still lacks the change, that is sent once more. The task fails after two
 *              lost changes.
 *   late       After 4.5 seconds, the bag is read. If it lacks the change, that is sent again, and so on until the ten seconds of
 *              the press are over. The late answer counts, too, if it comes before that of the reading.
 *   failed     Any other failure ends the task, such as a 400, or a 429 after the client's own retry.
 *
 * The first piece makes a bag, whose id is in the answer. If that is lost or late, there is nothing to read: another bag is made.
 * After two lost answers, the task fails with "There is no answer".
 *
 * A line in the bag is set to a quantity, so it does no harm if the request comes twice. A new line is added: if that comes
 * twice, the next reading takes out what is too much:
 *
 *   triggerCatchUp    says that the bag on show may be outdated
 *   keepCartCurrent   reads the bag for the store (`src/customer/cart/`)
 *     openBag           gives it once its lines are as they should be
 *       repairBag         makes tasks of those that aren't
 *
 * `tests/bag/`, `tests/answers.test.ts` and `cart.test.ts` play this at a local shop; `tasks.test.ts` plays the tasks alone.
 */

type Cart = CartApiObjectFragment;

/**
 * Carries out a press, and gives the bag that has its change; nothing if the shopper has no bag. The press fails ten
 * seconds after `pressedAt`.
 */
export async function reconcileBag(shop: Shop, options: TaskOptions): Promise<Cart | undefined> {
  const task = addTask(options);
  const left = PRESS_TIMEOUT_MS - (performance.now() - task.pressedAt);
  const timer = setTimeout(() => giveUp(task), left);
  getWorker().shop = shop;
  giveNextTurn();
  await duringSession(task.end).finally(() => clearTimeout(timer));
  if (task.change.kind !== 'read') notifyOtherTabs(task.line ? [task.line] : []);
  if (task.state === 'failed') {
    // A cached bag that is up to date comes on show. Otherwise, `keepCartCurrent.ts` reads the bag because of the failure. A repair
    // that fails would be tried on and on.
    if (getTrustedBag() && task.change.kind !== 'repair') triggerCatchUp();
    throw task.error;
  }
  // Lines that a late request has changed are repaired as the bag is read.
  if (findWrongLines(getLastBag()).length) triggerCatchUp();
  return getLastBag();
}

/** The worker gives the turns. Its shop is that of the newest task, since another country has another one. */
const getWorker = perSession((): { isBusy: boolean; shop?: Shop } => ({ isBusy: false }));

function giveNextTurn(): void {
  const worker = getWorker();
  const { isBusy, shop } = worker;
  if (!shop || isBusy || !getNextTask()) return;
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
  const task = getNextTask();
  if (!task) return;
  putBehind(task);
  try {
    await advance(shop, task);
  } catch (error) {
    if (isOutcomeUnknown(error)) void restTask(task).then(giveNextTurn);
    else failTask(task, error);
  }
}

/**
 * After so many changes whose answers were lost, a task fails. It rests for 1 and 2 seconds after them, and a third one would seldom
 * end within ten.
 */
const MOST_LOST_CHANGES = 2;

/** Does the next step for a task: ends it, or sends one request. */
async function advance(shop: Shop, task: Task): Promise<void> {
  const { cart, isKnown } = await getKnownBag();
  if (!isKnown) return askForBag(shop, task);
  // The bag may have what a new task wants. If not, the task counts from what the bag has now.
  settleTasks(cart);
  if (task.state !== 'pending') return;
  if (task.change.kind === 'read') return askForBag(shop, task);
  if (task.lostChanges.length < MOST_LOST_CHANGES) return askForChange(shop, createRequest(task, cart));
  // A new bag may have been made all the same: it can't be found without its id.
  if (!cart) return giveUp(task);
  const notChanged = new Error('The bag was not changed.', { cause: task.lostChanges.at(-1) });
  return failTask(task, task.refusal?.error ?? notChanged);
}

/** Waits for a request, and tells whether it has ended in time: before it hangs, and while anybody waits for it. */
const endsInTime = (request: Promise<unknown>, tasks: readonly Task[]): Promise<boolean> =>
  Promise.race([
    Promise.allSettled([request]).then(() => true),
    delay(HANGING_MS).then(() => false),
    Promise.all(tasks.map(({ end }) => end)).then(() => false),
  ]);

/** Any bag that comes meanwhile serves, too, unless the task wants to pay. */
async function askForBag(shop: Shop, task: Task): Promise<void> {
  const buyer = task.change.kind === 'read' ? task.change.buyer : undefined;
  const reading = buyer
    ? refreshBagCache(shop, buyer)
    : Promise.race([refreshBagCache(shop), awaitNextBag()]);
  if (await endsInTime(reading, [task])) await reading;
}

async function askForChange(shop: Shop, request: ChangeRequest): Promise<void> {
  const stamp = stampRequest();
  // The cached bag may lack the change from now on. Of two new bags, the one that is answered first counts.
  if (request.bagBefore) noteChangeSent(stamp);
  const answer = duringSession(sendChange(shop, request));
  trackRequest(request, answer);
  // Ends well after a refusal, too: that counts in the next turn. It ends a moment after the answer, since lines that have sold out
  // are removed first.
  const received = receiveAnswer(shop, request, stamp, answer);
  if (await endsInTime(answer, request.served)) {
    try {
      return await received;
    } catch (error) {
      // Only changes that are lost in time count, and only for this task: the others have their own tries.
      if (isOutcomeUnknown(error)) noteLostChange(request.task, error);
      // `takeTurn` lets it rest.
      throw error;
    }
  }
  leaveBehind(request, received);
}

/** Ends the turn without the answer, which still counts: nobody waits for it any more, so it comes on show from here. */
function leaveBehind({ lines }: ChangeRequest, received: Promise<void>): void {
  void received.catch(logInfo).then(() => {
    triggerCatchUp();
    notifyOtherTabs(lines.map(({ tracked }) => tracked));
  });
}

/** Tells the other tabs that the bag may have changed, and in which lines. */
const notifyOtherTabs = (lines: readonly TrackedLine[]): void =>
  notifyTabs(
    'bag',
    lines.map(({ goods }) => goods.merchandiseId),
  );
