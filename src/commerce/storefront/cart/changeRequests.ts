import type { CartWarning } from '@framework/commerce-datasource/cart/cartPayload';
import type { BagLine, BagRecord } from './bagLines';
import { isShortage } from './bagNotices';
import { failPress, getPendingPresses, type Press } from './presses';
import type { Answer } from './requests';
import { ShopifyError } from './ShopifyError';
import { adoptNextBag, countPieces, findLine, getWanted, type Target } from './targets';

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
    quantity: getWanted(before, target),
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

/** Counts a request among those of its lines until it has ended. */
export function trackRequest<T>({ lines }: ChangeRequest, answer: Promise<T>): Promise<T> {
  for (const { target } of lines) target.openRequests += 1;
  return answer.finally(() => {
    for (const { target } of lines) target.openRequests -= 1;
  });
}

/** Gives the newest press for a line: of three quick ones on "+", the shop may allow two. */
function findNewestPress(target: Target): Press | undefined {
  const newest = target.changes.at(-1);
  return getPendingPresses().find((press) => press.target === target && (!newest || press.change === newest));
}

/** Notes why the shop has refused a request. It takes all lines of one, or nothing: of several, nobody knows which one is the reason. */
export function noteRefusal({ lines, press, served }: ChangeRequest, error: ShopifyError): void {
  const [line, ...others] = lines;
  if (others.length) for (const other of served) other.goesAlone = true;
  else {
    const refused = (line && findNewestPress(line.target)) ?? press;
    refused.refusal = { error, had: line?.line?.quantity ?? 0, wanted: line?.quantity ?? 0 };
  }
}

/** The bag in the shop's answer, with its reasons if that isn't what was asked for. */
type Given = { cart: BagRecord; headers?: Answer['headers']; warnings: readonly CartWarning[] };

/**
 * Compares what the shop has given with what it was asked for. With 1 shirt in the bag, and 2 more wanted:
 *
 *   the bag then has   2    The press is done, and 2 is the new target.
 *                      1    It has brought nothing, and is refused.
 *                      0    It is refused, and the line isn't put back.
 *
 * Of several presses for a line, the newest is refused. The others want less, which the next request asks for.
 */
export function acceptShortage(
  { before, lines, press }: ChangeRequest,
  { cart, headers, warnings }: Given,
): void {
  for (const { quantity, target } of lines) {
    const [had, has] = [countPieces(before, target), countPieces(cart, target)];
    const newest = findNewestPress(target);
    // If the shopper has pressed again since the request was sent, the next one has the new quantity.
    if (has === quantity || getWanted(before, target) !== quantity || !newest) continue;
    // After a "+" that has cost pieces, only a notice at the line tells so.
    const isInVain = has === had || (has < had && newest.change.kind === 'add');
    if (isInVain) failPress(newest, new ShopifyError(warnings.filter(isShortage), press.message, headers));
    if (has < quantity && !(isInVain && target.changes.length)) adoptNextBag(target);
  }
}
