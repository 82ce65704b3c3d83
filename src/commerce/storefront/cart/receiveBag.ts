import { type CartWarning, isCartLost } from '@framework/commerce-datasource/cart/cartPayload';
import type { CartApiObjectFragment } from '@framework/commerce-datasource/operations/answers.generated';
import type { RequestStamp } from '@/commerce/products/queries/productUpdates';
import { HANGING_MS } from '@/core/changes/hedgeRequest';
import { duringSession } from '@/core/session/session';
import { delay } from '@/core/utilities/timing';
import { cacheBag, getLastLines, invalidateAndCatchUp, invalidateBag, isOutdated } from './bagCache';
import { type BagRecord, readLines } from './bagLines';
import { isShortage, noteShortages } from './bagNotices';
import { forgetLostBag } from './lostBag';
import { getBagId, setBagId } from './ownBag';
import type { Shop } from './readBag';
import { ShopifyError } from './ShopifyError';
import { type Answer, type ChangeRequest, NEW_BAG_REFUSED, requirePayload } from './sendChange';
import { noteSoldOut, removeSoldOut, withoutSoldOut } from './soldOutLines';
import { completeTask, failTask, type LineTask, settleTasks } from './tasks';
import { bindToNewBag, countPieces, expectAnything, getWanted } from './trackedLines';

/**
 * Takes the bags that the shop gives:
 *
 *   receiveAnswer        takes the answer to a change, whenever it comes
 *     noteRefusal          if the shop has refused the change: the next turn reads the bag, and ends the task (`isRefused`)
 *     receiveBag           takes every bag, also one that was just read (`requestBag`), and caches it
 *       settleShortages      fails a task that has brought nothing, though the shop hasn't refused it
 *       settleTasks          ends the tasks that have what they want (`tasks.ts`)
 */

type Cart = CartApiObjectFragment;

/** A refusal is only noted. Any other failure is thrown. */
export async function receiveAnswer(
  shop: Shop,
  request: ChangeRequest,
  stamp: RequestStamp,
  answer: Promise<Answer>,
): Promise<void> {
  const { before, served, task } = request;
  try {
    const { headers, payload } = await answer;
    // The next request makes a new bag.
    if (before && isCartLost(payload?.userErrors)) return await forgetLostBag(before.id);
    const message = before ? task.message : NEW_BAG_REFUSED;
    const { cart, warnings } = requirePayload(message, { headers, payload });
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
  } catch (error) {
    // The next turn reads the bag: the change may have been made all the same, also if another copy of the request was refused.
    invalidateBag();
    if (!(error instanceof ShopifyError)) throw error;
    noteRefusal(request, error);
  }
}

/**
 * Notes why the shop has refused a request; `settleTasks` then fails the task, once the bag was read. The shop takes all lines of
 * a request, or nothing: of several, nobody knows which one is the reason, and each is asked for alone.
 */
export function noteRefusal({ lines, task, served }: ChangeRequest, error: ShopifyError): void {
  const [asked, ...others] = lines;
  if (others.length) for (const other of served) other.goesAlone = true;
  else {
    // The newest loses, as in `settleShortages`: of three quick presses on "+", the shop may allow two.
    const refused = asked?.tracked.tasks.findLast((other) => served.includes(other)) ?? task;
    refused.refusal = { error, had: asked?.inBag?.quantity ?? 0, wanted: asked?.quantity ?? 0 };
  }
}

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

export function receiveBag({ buyer, cart, headers, request, stamp, warnings = [] }: Received): void {
  // The notices compare it with the cached bag, and so come first.
  noteShortages(stamp, cart, warnings);
  if (isOutdated(stamp, buyer)) {
    // Of two answers to changes, nobody knows which one has both: the bag is read, unless that was done meanwhile.
    if (request && !hasSameLines(cart)) invalidateBag();
    return;
  }
  cacheBag(stamp, cart, { buyer, isChanged: request !== undefined });
  // This comes first: it compares the line with what all its tasks wanted, and `settleTasks` ends some of them.
  if (request) settleShortages(request, { cart, headers, warnings });
  settleTasks(cart);
}

/** The bag in the shop's answer, with its reasons if that isn't what was asked for. */
type Given = { cart: BagRecord; headers?: Answer['headers']; warnings: readonly CartWarning[] };

/**
 * Checks whether the shop has given less than it was asked for. With 1 shirt in the bag, after "Add to Bag" for 2 more:
 *
 *   the bag then has   2    The task is done with one of them.
 *                      1    It has brought nothing, and fails.
 *                      0    It fails, and the line isn't put back.
 *
 * Of several tasks for a line, the newest fails if it has brought nothing. The next turn asks for what the others still lack.
 */
export function settleShortages(
  { before, lines, task }: ChangeRequest,
  { cart, headers, warnings }: Given,
): void {
  for (const { quantity, tracked: line } of lines) {
    const newest = line.tasks.at(-1);
    const has = countPieces(cart, line);
    // If the shopper has pressed again since the request was sent, the next one asks for another quantity.
    const isWantedStill = getWanted(before, line) === quantity;
    if (!newest || !isWantedStill || has >= quantity) continue;
    if (isInVain(newest, before, has)) {
      failTask(newest, new ShopifyError(warnings.filter(isShortage), task.message, headers));
      if (line.tasks.length) continue;
    }
    // There are no more: the shopper gets what the bag has.
    for (const done of line.tasks) completeTask(done);
    expectAnything(line);
  }
}

/** Whether the newest task for a line has brought nothing: the line has as many pieces as it would have without it. */
function isInVain({ change, line }: LineTask, before: BagRecord | undefined, has: number): boolean {
  if (change.kind === 'add') return has <= getWanted(before, { ...line, tasks: line.tasks.slice(0, -1) });
  // A quantity that is set replaces what older tasks want. If "+" has even cost pieces, a notice at the line tells it.
  return has === getWanted(before, { ...line, tasks: [] });
}
