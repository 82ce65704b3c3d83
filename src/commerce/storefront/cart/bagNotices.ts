import type { CartWarning } from '@framework/commerce-datasource/cart/cartPayload';
import type { CartApiObjectFragment } from '@framework/commerce-datasource/operations/answers.generated';
import { CartWarningCode } from '@framework/storefront-api/enumerations';
import type { RequestStamp } from '@/commerce/products/queries/productUpdates';
import { perSession } from '@/core/session/session';
import type { CartNotice } from '@/records/shop/CorlaCart';
import { getLastBag, getLastLines, isOutdated } from './bagCache';
import { readLines } from './bagLines';

/** Notices that the shopper has not seen yet: the newest one of each line of the bag. */
const getNotices = perSession(() => new Map<string, CartNotice>());

/** Keeps a notice. A line that is no longer in the bag gets the title under which the app knew it. */
export function addNotice(notice: CartNotice): void {
  const title = notice.title ?? getLastLines().find(({ id }) => id === notice.lineId)?.title;
  getNotices().set(notice.lineId, title ? { ...notice, title } : notice);
}

/** Gives the notices as they go to the store, and removes them here. */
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

export const isShortage = ({ code }: CartWarning): boolean => REASONS[code] !== undefined;

/**
 * Adds notices of the lines that the shop has changed otherwise than it was asked; they stay, though the press may then fail. Of an
 * outdated answer, only losses count.
 */
export function addStockNotices(
  stamp: RequestStamp,
  cart: CartApiObjectFragment,
  warnings: readonly CartWarning[],
): void {
  const count = (bag: CartApiObjectFragment | undefined, lineId: string) =>
    readLines(bag).find(({ id }) => id === lineId)?.quantity ?? 0;
  for (const { code, message, target: lineId } of warnings) {
    const reason = REASONS[code];
    const gained = count(cart, lineId) - count(getLastBag(), lineId);
    if (reason && (isOutdated(stamp) ? gained < 0 : gained)) addNotice({ reason, message, lineId });
  }
}

/** Whether the shopper has still to be told of a line's loss. An outdated answer may repeat one that they know of. */
export const isNewLoss = (stamp: RequestStamp, lineId: string): boolean =>
  !isOutdated(stamp) || !getLastBag() || getLastLines().some(({ id }) => id === lineId);
