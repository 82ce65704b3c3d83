import { CartErrorCode } from '@framework/storefront-api/enumerations';
import { perSession } from '@/core/session/session';
import { type BagRecord, countPieces, findLine, type Goods } from './bagLines';
import type { Shop } from './readBag';
import type { ShopifyError } from './ShopifyError';
import type { WantedLine } from './sendChange';

/*
 * The pending presses. Those for the same line share a request. For example, "Add to Bag" is pressed twice for a new
 * line. The presses have the targets 1 and 2, so 2 shirts are requested. How they end depends on the line's quantity
 * after that:
 *
 *   2                              both have succeeded
 *   3, which is more than wanted   both have succeeded, since a late request took effect, too
 *   1, and there are no more       the first has succeeded, and the second has failed
 *   0, since the shop refuses 2    the first is requested alone, and the second has failed
 *   0, and the response was lost   both are requested again
 */

export type Wish = {
  shop: Shop;
  /** The line: its id, or the key of its goods. */
  key: string;
  /** Pieces are added to the line, or it is set to a quantity. */
  kind: 'add' | 'set';
  /** What is added. */
  goods?: Goods;
  pieces: number;
  /** The message of the error if the shop refuses. */
  message: string;
  /** By `performance.now()`. */
  pressedAt?: number;
  /** Wishes with the same batch share a request, such as the removal of several lines. */
  batch?: object;
};

/**
 * The line's quantity before a press, and its target after it. A new line may end above its target, since it may be
 * added twice. A line that is in the bag must have exactly the target.
 */
type Step = { before: number; isNewLine: boolean; target: number };

export type Press = Wish & {
  /** The step of its last request. If the response is lost, the bag shows whether the press took effect. */
  step?: Step;
  /** How many of its requests have failed without a response. */
  failures: number;
  /** Why the shop has refused it. The press fails once the bag shows that no older request was successful. */
  refusal?: ShopifyError;
  /** Whether it has ended with "There is no answer". */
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
export type PlannedLine = WantedLine & { key: string; presses: readonly Press[] };

function planLine(key: string, presses: readonly Press[], inBag: WantedLine['inBag']): PlannedLine {
  const has = inBag?.quantity ?? 0;
  let quantity = has;
  for (const press of presses) {
    const isAddition = press.kind === 'add';
    const before = isAddition ? quantity : (press.step?.before ?? has);
    quantity = isAddition ? quantity + press.pieces : press.pieces;
    press.step = { before, isNewLine: !inBag, target: quantity };
  }
  const operation = quantity ? 'update' : 'remove';
  const goods = presses.findLast((press) => press.goods)?.goods;
  return { goods, inBag, key, operation: inBag ? operation : 'add', presses, quantity };
}

/** Plans the line of a press, and those of its batch with the same operation. Sets the `step` of each press. */
export function planLines(press: Press, cart: BagRecord | undefined): PlannedLine[] {
  const lines = [...groupByLine(cart)].flatMap(([key, presses]) =>
    presses.some(({ batch }) => batch === press.batch) ? planLine(key, presses, findLine(cart, { key })) : [],
  );
  const own = lines.find(({ presses }) => presses.includes(press));
  return lines.filter(({ operation }) => operation === own?.operation);
}

/**
 * Ends the presses for a line with this quantity. With a `shortage`, the shop has no more, and the oldest presses get
 * these.
 */
export function settleLine(presses: readonly Press[], has: number, shortage?: ShopifyError): void {
  const isMade = ({ kind, pieces, step }: Press) =>
    step?.isNewLine ? has >= step.target : has === (kind === 'set' ? pieces : step?.target);
  const isMadeInPart = ({ kind, step }: Press) =>
    step && (kind === 'add' ? has > step.before : has !== step.before);
  const last = presses.findLast(isMade) ?? (shortage && presses.findLast(isMadeInPart));
  const madeCount = last ? presses.indexOf(last) + 1 : 0;
  presses.slice(0, madeCount).forEach(succeed);
  for (const press of presses.slice(madeCount))
    if (shortage && (press.step?.target ?? 0) > has) fail(press, shortage);
}

/** Ends the presses whose target the shop's bag has. */
export function settleBag(cart: BagRecord | undefined): void {
  for (const [key, presses] of groupByLine(cart)) settleLine(presses, countPieces(cart, { key }));
}

/** Stores a refusal, unless the line has just left the bag: the next turn reads that. */
export function refuse(lines: readonly PlannedLine[], refusal: ShopifyError): void {
  if (refusal.userErrors.some(({ code }) => code === CartErrorCode.InvalidMerchandiseLine)) return;
  const presses = lines.flatMap((line) => line.presses);
  const newest = presses.at(-1);
  // The response doesn't say which of several lines is refused, so each is requested alone.
  if (lines.length > 1) for (const press of presses) press.batch = {};
  // The newest press is the one above the limit. If a press has ended meanwhile, less is requested next.
  else if (newest && presses.every(isPending)) newest.refusal = refusal;
}

/** The last press for each line. */
const getLastPresses = perSession(() => new Map<string, Press>());

/**
 * A press that is repeated after "There is no answer" is for the same pieces, until the shopper has seen them in the
 * bag. So it continues the previous press, and succeeds if that took effect.
 */
export function continueRepeated(press: Press): void {
  const presses = getLastPresses();
  // To set a quantity, the shopper must have seen the bag.
  if (press.kind === 'set') for (const seen of presses.values()) seen.hasNoResponse = false;
  const previous = presses.get(press.key);
  if (previous?.hasNoResponse && previous.pieces === press.pieces) press.step = previous.step;
  presses.set(press.key, press);
}

/** Called when the shopper sees the bag's own screen. */
export function markBagSeen(cart?: BagRecord): void {
  for (const press of getLastPresses().values())
    if (press.step && countPieces(cart, press) >= press.step.target) press.hasNoResponse = false;
}
