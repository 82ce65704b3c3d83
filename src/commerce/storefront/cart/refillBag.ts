import { runExclusive } from '@framework/storage/runExclusive';
import { perSession, SessionOver } from '@/core/session/session';
import { awaitAll } from '@/core/utilities/awaitAll';
import type { CartNotice, CorlaCart, CorlaCartItem } from '@/records/shop/CorlaCart';
import { getLastBag } from './bagCache';
import { toAttributes } from './bagLines';
import { addNotice } from './bagNotices';
import { getBagId, setBagId } from './ownBag';
import type { Shop } from './readBag';
import { reconcileBag } from './reconcileBag';
import { ShopifyError } from './ShopifyError';
import { ADDITION_REFUSED } from './sendChange';
import { makeAddition, trackLine } from './trackedLines';

/** The lines of expired bags that are in another one, or can't come into it, and the bags whose codes are there, too. */
const getDone = perSession(() => new Set<string>());

/** Puts as many pieces of a line into the bag as the shop takes, and tells why some are left out. */
async function putMost(
  shop: Shop,
  line: CorlaCartItem,
  quantity: number,
  batch?: object,
): Promise<CartNotice['reason'] | undefined> {
  const tracked = trackLine({
    attributes: toAttributes(line.data.attributes),
    merchandiseId: line.productId,
  });
  // By its key, a line that is retried after a failure means the same pieces.
  const change = makeAddition(tracked, quantity, line.id);
  const pressedAt = performance.now();
  try {
    await reconcileBag(shop, { batch, change, line: tracked, message: ADDITION_REFUSED, pressedAt });
    getDone().add(line.id);
    return undefined;
  } catch (error) {
    if (!(error instanceof ShopifyError)) throw error;
    if (error.reason === 'soldOut' || error.reason === 'withdrawn') return error.reason;
  }
  const half = Math.ceil(quantity / 2);
  const parts = half < quantity ? [half, quantity - half] : [];
  for (const part of parts) await putMost(shop, line, part);
  return 'leftOut';
}

/** Puts lines into the bag, all at once if the shop takes them, and gives a notice of each that is left out. */
async function putAll(shop: Shop, lines: readonly CorlaCartItem[]): Promise<CartNotice[]> {
  const notices = new Map<string, CartNotice | undefined>();
  for (;;) {
    const left = lines.filter(({ id }) => !notices.has(id));
    const batch = {};
    try {
      await awaitAll(
        left.map(async (line) => {
          const reason = await putMost(shop, line, line.quantity, batch);
          notices.set(line.id, reason && { reason, lineId: line.id, title: line.product?.title });
        }),
      );
      return lines.flatMap(({ id }) => notices.get(id) ?? []);
    } catch (error) {
      // Ten seconds may be too short for all lines, if the shop takes them only one by one.
      if (error instanceof SessionOver || left.every(({ id }) => !notices.has(id))) throw error;
    }
  }
}

/** Adds discount codes to those of the current bag. The shop decides whether they still apply. */
const addCodes = (shop: Shop, codes: readonly string[]) =>
  reconcileBag(shop, {
    change: {
      kind: 'other',
      async send(cartId) {
        const present = getLastBag()?.discountCodes.map(({ code }) => code) ?? [];
        const variables = {
          cartId,
          discountCodes: [...new Set([...present, ...codes])],
          ...shop.cartVariables,
        };
        return { payload: (await shop.sdk.cartApiDiscountCodesUpdate(variables)).cartDiscountCodesUpdate };
      },
    },
    message: 'Unable to move the discount codes',
    pressedAt: performance.now(),
  });

/**
 * Puts the lines of an expired, unpaid bag into the current one, or into a new one, and its discount codes with them.
 * After a failure, the next call goes on with the rest.
 */
export const refillBag = (shop: Shop, { id: bagId = '', items, promos = [] }: CorlaCart): Promise<void> =>
  // A checkout may say twice that it has expired.
  runExclusive(`refill ${bagId}`, async () => {
    const done = getDone();
    const lines = items.filter(({ id }) => !done.has(id));
    const codes = done.has(bagId) ? [] : promos.map(({ code }) => code);
    if (!lines.length && !codes.length) return;
    if ((await getBagId()) === bagId) await setBagId();
    const notices = await putAll(shop, lines);
    if (items.some(({ id }) => done.has(id))) {
      if (codes.length) await addCodes(shop, codes);
      addNotice({ reason: 'refilled', lineId: bagId });
    }
    for (const { id } of [...lines, { id: bagId }]) done.add(id);
    for (const notice of notices) addNotice(notice);
  });
