import type { CartWarning } from '@framework/commerce-datasource/cart/cartPayload';
import { CartWarningCode } from '@framework/storefront-api/enumerations';
import { perSession } from '@/core/session/session';
import type { CartNotice } from '@/records/shop/CorlaCart';
import { getLastBag, isReadOutdated } from './bagCache';
import { type BagRecord, findLine, getBagLines, getLineQuantity } from './bagLines';

/** The newest notice for each line, until they are dispatched to the store. */
const getNotices = perSession(() => new Map<string, CartNotice>());

/** Adds a notice. If the line has left the bag, it gets the title from the cached bag. */
export function addNotice(notice: CartNotice): void {
  const title = notice.title ?? getBagLines(getLastBag()).find(({ id }) => id === notice.lineId)?.title;
  getNotices().set(notice.lineId, title ? { ...notice, title } : notice);
}

/** Returns the notices for the store, and removes them here. */
export function consumeNotices(): CartNotice[] {
  const notices = [...getNotices().values()];
  getNotices().clear();
  return notices;
}

/** The notices for the shop's stock warnings. */
const REASONS: Readonly<Record<string, CartNotice['reason'] | undefined>> = {
  [CartWarningCode.MerchandiseNotEnoughStock]: 'notEnoughStock',
  [CartWarningCode.MerchandiseOutOfStock]: 'soldOut',
};

/**
 * Returns the stock warnings that explain why a line has fewer pieces than requested, without those for other lines.
 */
export function findShortages(
  cart: BagRecord,
  line: { key: string },
  warnings: readonly CartWarning[],
): CartWarning[] {
  const otherLines = getBagLines(cart).filter(({ id }) => id !== findLine(cart, line)?.id);
  return warnings.filter(({ code, target }) => REASONS[code] && !otherLines.some(({ id }) => id === target));
}

/**
 * Adds notices for the lines with a stock warning whose quantity has changed, even if the press then fails. For an
 * outdated response, adds them only if the quantity has decreased.
 */
export function addStockNotices(
  before: BagRecord | undefined,
  after: BagRecord,
  warnings: readonly CartWarning[],
  isResponseOutdated = false,
): void {
  for (const { code, message, target: lineId } of warnings) {
    const reason = REASONS[code];
    const difference = getLineQuantity(after, { key: lineId }) - getLineQuantity(before, { key: lineId });
    if (reason && (isResponseOutdated ? difference < 0 : difference)) addNotice({ reason, message, lineId });
  }
}

/**
 * Returns whether a removed line was still in the bag that the shopper has last seen. An outdated response may repeat
 * earlier removals.
 */
export const isNewRemoval = (requestNumber: number, lineId: string): boolean =>
  !isReadOutdated(requestNumber) ||
  !getLastBag() ||
  getBagLines(getLastBag()).some(({ id }) => id === lineId);
