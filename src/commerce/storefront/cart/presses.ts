import { CartErrorCode } from '@framework/storefront-api/enumerations';
import { perSession } from '@/core/session/session';
import { type BagRecord, findLine, getLineQuantity, type LineContent } from './bagLines';
import type { ShopifyError } from './ShopifyError';
import type { LineRequest } from './sendChange';

/*
 * The pending presses. Those for the same line share a request. For example, "Add to Bag" is pressed twice for a new
 * line. The presses have the targets 1 and 2, so 2 shirts are requested. How they end depends on the line's quantity
 * after that:
 *
 *   2                              both have succeeded
 *   3, more than requested         both have succeeded, since a late request took effect, too
 *   1, and there are no more       the first has succeeded, and the second has failed
 *   0, since the shop refuses 2    the first is requested alone, and the second has failed
 *   0, and the response was lost   both are requested again
 */

export type QuantityChange = {
  /** The line's id, or the key of its content. */
  key: string;
  /** Whether the quantity is added to that of the line, or replaces it. */
  kind: 'add' | 'set';
  /** The content of a new line. */
  content?: LineContent;
  quantity: number;
  /** The message of the error if the shop refuses. */
  message: string;
  /** By `performance.now()`. */
  pressedAt?: number;
  /** Changes with the same batch share a request, such as the removal of several lines. */
  batch?: object;
};

/**
 * The line's quantity before a press, and its target after it. A new line may end above its target, since it may be
 * added twice. A line that is in the bag must have exactly the target.
 */
type PlannedQuantity = { before: number; isNewLine: boolean; target: number };

export type Press = QuantityChange & {
  /** Set by its last request. If the response is lost, the bag shows whether the press took effect. */
  planned?: PlannedQuantity;
  /** How many of its requests have failed. One that hangs doesn't count. */
  failures: number;
  /** Why the shop has refused it. Before it fails, the bag is read, since an older request may have been successful. */
  refusal?: ShopifyError;
  /** Whether it has timed out without a response. */
  hasNoResponse?: boolean;
  resolve: () => void;
  reject: (error: unknown) => void;
};

/** The pending presses, the newest last. */
export const getPresses = perSession(() => new Set<Press>());
export const isPending = (press: Press): boolean => getPresses().has(press);

function succeed(press: Press): void {
  getPresses().delete(press);
  press.resolve();
}

export function fail(press: Press, error: unknown): void {
  getPresses().delete(press);
  press.reject(error);
}

/** Groups the pending presses by their lines in a bag. */
function groupByLine(cart: BagRecord | undefined): Map<string, Press[]> {
  const lines = new Map<string, Press[]>();
  for (const press of getPresses()) {
    const key = findLine(cart, press)?.id ?? press.key;
    lines.set(key, [...(lines.get(key) ?? []), press]);
  }
  return lines;
}

/** A line of a request, with the presses that it is for. */
export type PlannedLine = LineRequest & { key: string; presses: readonly Press[] };

function planLine(key: string, presses: readonly Press[], inBag: LineRequest['inBag']): PlannedLine {
  const currentQuantity = inBag?.quantity ?? 0;
  let quantity = currentQuantity;
  for (const press of presses) {
    const isAddition = press.kind === 'add';
    // A set quantity has partly succeeded only if the line has changed since the first request for it.
    const before = isAddition ? quantity : (press.planned?.before ?? currentQuantity);
    quantity = isAddition ? quantity + press.quantity : press.quantity;
    press.planned = { before, isNewLine: !inBag, target: quantity };
  }
  const operation = quantity ? 'update' : 'remove';
  const content = presses.findLast((press) => press.content)?.content;
  return { content, inBag, key, operation: inBag ? operation : 'add', presses, quantity };
}

/** Plans the line of a press, and those of its batch with the same operation. Sets `planned` of each press. */
export function planLines(press: Press, cart: BagRecord | undefined): PlannedLine[] {
  const lines = [...groupByLine(cart)].flatMap(([key, presses]) =>
    presses.some(({ batch }) => batch === press.batch) ? planLine(key, presses, findLine(cart, { key })) : [],
  );
  const pressedLine = lines.find(({ presses }) => presses.includes(press));
  return lines.filter(({ operation }) => operation === pressedLine?.operation);
}

/**
 * Ends the presses for a line that now has this quantity. After a response to their request, the shop has no more: the
 * oldest presses succeed, and the others fail with `shortageError`. After a read, they stay pending.
 */
export function resolveLinePresses(
  presses: readonly Press[],
  lineQuantity: number,
  shortageError?: ShopifyError,
): void {
  const hasSucceeded = (press: Press) =>
    press.planned?.isNewLine
      ? lineQuantity >= press.planned.target
      : lineQuantity === (press.kind === 'set' ? press.quantity : press.planned?.target);
  const hasPartlySucceeded = ({ kind, planned }: Press) =>
    planned && (kind === 'add' ? lineQuantity > planned.before : lineQuantity !== planned.before);
  const last = presses.findLast(hasSucceeded) ?? (shortageError && presses.findLast(hasPartlySucceeded));
  const succeededCount = last ? presses.indexOf(last) + 1 : 0;
  presses.slice(0, succeededCount).forEach(succeed);
  for (const press of presses.slice(succeededCount))
    if (shortageError && (press.planned?.target ?? 0) > lineQuantity) fail(press, shortageError);
}

/** Ends the presses whose target the shop's bag has. */
export function resolveBagPresses(cart: BagRecord | undefined): void {
  for (const [key, presses] of groupByLine(cart)) resolveLinePresses(presses, getLineQuantity(cart, { key }));
}

/** Stores a refusal, unless the line has just left the bag, which the next turn finds out by reading the bag. */
export function storeRefusal(lines: readonly PlannedLine[], refusal: ShopifyError): void {
  if (refusal.userErrors.some(({ code }) => code === CartErrorCode.InvalidMerchandiseLine)) return;
  const presses = lines.flatMap((line) => line.presses);
  const newest = presses.at(-1);
  // The response doesn't say which of several lines is refused, so each is requested alone.
  if (lines.length > 1) for (const press of presses) press.batch = {};
  // The newest press is the one above the limit. If a press has ended since then, the next request is for less.
  else if (newest && presses.every(isPending)) newest.refusal = refusal;
}

/** The last press for each line. */
const getLastPresses = perSession(() => new Map<string, Press>());

/**
 * Continues the previous press if it timed out without a response, and the shopper repeats it without having seen the
 * changed bag. The repeated press then succeeds if the previous one took effect.
 */
export function resumeTimedOutPress(press: Press): void {
  const presses = getLastPresses();
  // To set a quantity, the shopper must have seen the bag.
  if (press.kind === 'set') for (const earlier of presses.values()) earlier.hasNoResponse = false;
  const previous = presses.get(press.key);
  if (previous?.hasNoResponse && previous.quantity === press.quantity) press.planned = previous.planned;
  presses.set(press.key, press);
}

/** Called when the shopper sees the bag's own screen: the same press again is then a new one, not a retry. */
export function markBagSeen(cart?: BagRecord): void {
  for (const press of getLastPresses().values())
    if (press.planned && getLineQuantity(cart, press) >= press.planned.target) press.hasNoResponse = false;
}
