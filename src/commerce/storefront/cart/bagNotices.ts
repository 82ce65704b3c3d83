import { CartWarningCode } from '@framework/storefront-api/enumerations';
import type { CartNotice } from '@/records/shop/CorlaCart';
import { store } from '@/state/store';
import { getLastBag, isReadOutdated } from './bagCache';
import { type BagRecord, findLine, getBagLines, getLineQuantity } from './bagLines';
import type { CartWarning } from './sendChange';

/** Adds a notice to the global store. If the line has left the bag, it gets the title from the cached bag. */
export function addNotice(notice: CartNotice): void {
  const title = notice.title ?? getBagLines(getLastBag()).find(({ id }) => id === notice.lineId)?.title;
  store.dispatch({ type: 'cart/noticeAdded', notice: title ? { ...notice, title } : notice });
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
  for (const { code, target: lineId } of warnings) {
    const reason = REASONS[code];
    const difference = getLineQuantity(after, { key: lineId }) - getLineQuantity(before, { key: lineId });
    if (reason && (isResponseOutdated ? difference < 0 : difference)) addNotice({ reason, lineId });
  }
}

/**
 * Returns whether a removed line was still in the bag that the shopper has last seen. An outdated response may repeat
 * earlier removals.
 */
export const isNewRemoval = (requestedAt: number, lineId: string): boolean =>
  !isReadOutdated(requestedAt) || !getLastBag() || getBagLines(getLastBag()).some(({ id }) => id === lineId);
