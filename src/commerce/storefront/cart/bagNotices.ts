import type { CartWarning } from '@framework/commerce-datasource/cart/cartPayload';
import { CartWarningCode } from '@framework/storefront-api/enumerations';
import { perSession } from '@/core/session/session';
import type { CartNotice } from '@/records/shop/CorlaCart';
import { getLastBag, isOutdated } from './bagCache';
import { type BagRecord, countPieces, findLine, readLines } from './bagLines';

/** Notices that the shopper has not seen yet: the newest one of each line of the bag. */
const getNotices = perSession(() => new Map<string, CartNotice>());

/** Keeps a notice. A line that is no longer in the bag gets the title under which the app knew it. */
export function addNotice(notice: CartNotice): void {
  const title = notice.title ?? readLines(getLastBag()).find(({ id }) => id === notice.lineId)?.title;
  getNotices().set(notice.lineId, title ? { ...notice, title } : notice);
}

/** Returns the notices as they go to the store, and removes them here. */
export function takeNotices(): CartNotice[] {
  const taken = [...getNotices().values()];
  getNotices().clear();
  return taken;
}

/** The notice for each of the shop's warnings about low stock. */
const REASONS: Readonly<Record<string, CartNotice['reason'] | undefined>> = {
  [CartWarningCode.MerchandiseNotEnoughStock]: 'notEnoughStock',
  [CartWarningCode.MerchandiseOutOfStock]: 'soldOut',
};

/** Finds the reasons for which a line has fewer pieces than it was to get. Those of the other lines don't count. */
export function findShortages(
  cart: BagRecord,
  line: { key: string },
  warnings: readonly CartWarning[],
): CartWarning[] {
  const others = readLines(cart).filter(({ id }) => id !== findLine(cart, line)?.id);
  return warnings.filter(({ code, target }) => REASONS[code] && !others.some(({ id }) => id === target));
}

/**
 * Adds notices of the lines that the shop has changed otherwise than it was asked; they stay, though the press may then fail. Of an
 * outdated response, only losses count.
 */
export function addStockNotices(
  before: BagRecord | undefined,
  after: BagRecord,
  warnings: readonly CartWarning[],
  isOld = false,
): void {
  for (const { code, message, target: lineId } of warnings) {
    const reason = REASONS[code];
    const gained = countPieces(after, { key: lineId }) - countPieces(before, { key: lineId });
    if (reason && (isOld ? gained < 0 : gained)) addNotice({ reason, message, lineId });
  }
}

/** Whether the shopper has still to be told of a line's loss. An outdated response may repeat one that they know of. */
export const isNewLoss = (request: number, lineId: string): boolean =>
  !isOutdated(request) || !getLastBag() || readLines(getLastBag()).some(({ id }) => id === lineId);
