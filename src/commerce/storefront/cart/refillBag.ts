import { runExclusive } from '@framework/storage/runExclusive';
import { withPatience } from '@/core/changes/takeTurn';
import { perSession } from '@/core/session/session';
import type { CorlaCart, CorlaCartItem } from '@/records/shop/CorlaCart';
import { bring } from './bring';
import { addPieces } from './changeBag';
import { getBagId, setBagId } from './ownBag';
import type { Shop } from './readBag';
import { addNotices, toAttributes } from './rememberedBag';
import { ShopifyError } from './ShopifyError';
import { findSold } from './withdrawnLines';

/** The lines of expired bags that are in another one, or can't come into it, and the bags whose codes are there, too. */
const getDone = perSession(() => new Set<string>());

/** Puts lines into the bag by one request, and tells whether the shop takes them: it takes all, or nothing. */
async function put(shop: Shop, lines: readonly CorlaCartItem[]): Promise<boolean> {
  // After a failure, the same lines mean the same pieces.
  const additions = lines.map(({ data: { attributes }, id, productId, quantity }) => ({
    attributes: toAttributes(attributes),
    merchandiseId: productId,
    name: id,
    quantity,
  }));
  try {
    if (lines.length) await addPieces(shop, additions);
    for (const { id } of lines) getDone().add(id);
    return true;
  } catch (error) {
    if (error instanceof ShopifyError) return false;
    throw error;
  }
}

/** Puts as many pieces of a line into the bag as the shop takes, and tells whether that is all of them. */
async function putMost(shop: Shop, line: CorlaCartItem): Promise<boolean> {
  if (await put(shop, [line])) return true;
  if (line.quantity > 1) {
    const half = Math.ceil(line.quantity / 2);
    for (const quantity of [half, line.quantity - half]) await putMost(shop, { ...line, quantity });
  }
  return false;
}

/** Adds discount codes to those of the current bag. The shop decides whether they still apply. */
const addCodes = (shop: Shop, codes: readonly string[]) =>
  bring(shop, [], {
    message: 'Unable to move the discount codes',
    async send(cart) {
      const discountCodes = [...new Set([...cart.discountCodes.map(({ code }) => code), ...codes])];
      const variables = { cartId: cart.id, discountCodes, ...shop.cartVariables };
      return { payload: (await shop.sdk.cartApiDiscountCodesUpdate(variables)).cartDiscountCodesUpdate };
    },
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
    const ids = lines.map(({ productId }) => productId);
    const sold = await withPatience((inTime) => inTime(findSold(shop, ids)));
    const isSold = ({ productId }: CorlaCartItem) => sold.get(productId) === true;
    if ((await getBagId()) === bagId) await setBagId();
    const left = lines.filter(isSold);
    const refused = new Set<CorlaCartItem>();
    if (left.length === 1 || !(await put(shop, left))) {
      for (const line of left) if (!(await putMost(shop, line))) refused.add(line);
    }

    if (items.some(({ id }) => done.has(id))) {
      if (codes.length) await addCodes(shop, codes);
      addNotices({ reason: 'refilled', lineId: bagId });
    }
    done.add(bagId);
    for (const line of lines) {
      done.add(line.id);
      const about = { lineId: line.id, title: line.product?.title };
      if (!sold.has(line.productId)) addNotices({ reason: 'withdrawn', ...about });
      else if (!isSold(line)) addNotices({ reason: 'soldOut', ...about });
      else if (refused.has(line)) addNotices({ reason: 'leftOut', ...about });
    }
  });
