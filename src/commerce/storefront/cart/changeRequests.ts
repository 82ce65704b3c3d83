import type { CartWarning } from '@framework/commerce-datasource/cart/cartPayload';
import type { BagLine, BagRecord } from './bagLines';
import { isShortage } from './bagNotices';
import { failPress, getPendingPresses, type Press } from './presses';
import type { Answer } from './requests';
import { ShopifyError } from './ShopifyError';
import { countPieces, findLine, getQuantity, reachTarget, type Target } from './targets';

/** What the shop is asked for, and what its answer means for the presses that have asked. */

/** A line that is to have a quantity. */
export type WantedLine = { line?: BagLine; quantity: number; target: Target };

/** A change to be sent to the shop. */
export type ChangeRequest = {
  kind: ReturnType<typeof getKind> | 'other';
  /** The bag without the change; nothing if a new one is to be made. */
  before: BagRecord | undefined;
  /** The press that has its turn. */
  press: Press;
  /** All presses that the request serves. */
  served: readonly Press[];
  lines: readonly WantedLine[];
};

/** The shop has a request of its own to add lines, to change them, and to remove them. */
function getKind({ line, quantity }: WantedLine): 'add' | 'change' | 'remove' {
  if (!line) return 'add';
  return quantity > 0 ? 'change' : 'remove';
}

/** Makes the request for what a bag lacks for a press, and for others that were pressed at the same moment. */
export function createRequest(press: Press, before: BagRecord | undefined): ChangeRequest {
  const pending = getPendingPresses();
  const isTogether = ({ goesAlone, pressedAt }: Press) =>
    pressedAt === press.pressedAt && !goesAlone && !press.goesAlone;
  const together = pending.filter((other) => other === press || isTogether(other));
  const wanted = [...new Set(together.flatMap(({ target }) => target ?? []))].map((target) => ({
    line: findLine(before, target),
    quantity: getQuantity(before, target),
    target,
  }));
  const own = wanted.find(({ target }) => target === press.target);
  const kind = own ? getKind(own) : 'other';
  const lines = wanted.filter((line) => getKind(line) === kind);
  const served = pending.filter(
    (other) => other === press || lines.some(({ target }) => target === other.target),
  );
  return { before, kind, lines, press, served };
}

/** Gives the newest press for a line: of three quick ones on "+", the shop may allow two. */
function findNewestPress(target: Target): Press | undefined {
  const newest = target.changes.at(-1);
  return getPendingPresses().find((press) => press.target === target && (!newest || press.change === newest));
}

/** Notes why the shop has refused a request. It takes all lines of one, or nothing: of several, nobody knows which one is the reason. */
export function noteRefusal({ lines, served }: ChangeRequest, error: ShopifyError): void {
  for (const press of served) {
    if (lines.length > 1) press.goesAlone = true;
    else press.refusal = error;
  }
}

/** Fails the press that the shop has refused: if several are for one line, the newest. */
export function refuse({ before, lines, press }: ChangeRequest, error: ShopifyError): void {
  const [line, ...others] = lines;
  // If the shopper has pressed again since the request was sent, the next one has the new quantity.
  if (others.length || (line && getQuantity(before, line.target) !== line.quantity)) return;
  failPress((line && findNewestPress(line.target)) ?? press, error);
}

/** The bag in the shop's answer, with its reasons if that isn't what was asked for. */
type Given = { cart: BagRecord; headers?: Answer['headers']; warnings: readonly CartWarning[] };

/**
 * Compares what the shop has given with what it was asked for. If stock is short, that is the new target: who wants 5 and gets 3
 * has 3. But the newest press is refused if it has brought nothing.
 */
export function acceptShortage(
  { before, lines, press }: ChangeRequest,
  { cart, headers, warnings }: Given,
): void {
  const shortages = warnings.filter(isShortage);
  for (const { quantity, target } of lines) {
    const pieces = countPieces(cart, target);
    const newest = findNewestPress(target);
    // If the shopper has pressed again since the request was sent, the next one has the new quantity.
    if (pieces === quantity || getQuantity(before, target) !== quantity || !newest) continue;
    const gained = pieces - countPieces(before, target);
    // After a "+" that has cost pieces, a notice at the line tells so.
    const isInVain = gained === 0 || (gained < 0 && newest.change.kind === 'add');
    if (isInVain) failPress(newest, new ShopifyError(shortages, press.message, headers));
    // If other presses still want more, they have turns of their own.
    const isLast = !isInVain || !target.changes.length;
    if (shortages.length && isLast && pieces < getQuantity(before, target)) reachTarget(target, pieces);
  }
}
