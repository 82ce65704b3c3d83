import { runExclusive } from '@framework/storage/runExclusive';
import { perSession } from '@/core/session/session';
import type { CartNotice, CorlaCart, CorlaCartItem } from '@/records/shop/CorlaCart';
import { addNotice, toAttributes } from './bagCache';
import { addPieces } from './changeBag';
import { getBagId, setBagId } from './ownBag';
import type { Shop } from './readBag';
import { reconcileBag } from './reconcileBag';
import { ShopifyError } from './ShopifyError';

/** The lines of expired bags that are in another one, or can't come into it, and the bags whose codes are there, too. */
const getDone = perSession(() => new Set<string>());

/** Puts lines into the bag by one request, and gives the shop's refusal: it takes all, or nothing. */
async function put(shop: Shop, lines: readonly CorlaCartItem[]): Promise<ShopifyError | undefined> {
  // By its key, a line that is retried after a failure means the same pieces.
  const additions = lines.map(({ data: { attributes }, id, productId, quantity }) => ({
    attributes: toAttributes(attributes),
    merchandiseId: productId,
    additionKey: id,
    quantity,
  }));
  try {
    if (lines.length) await addPieces(shop, additions);
    for (const { id } of lines) getDone().add(id);
    return undefined;
  } catch (error) {
    if (error instanceof ShopifyError) return error;
    throw error;
  }
}

/** Puts as many pieces of a line into the bag as the shop takes, and tells why some are left out. */
async function putMost(shop: Shop, line: CorlaCartItem): Promise<CartNotice['reason'] | undefined> {
  const refusal = await put(shop, [line]);
  if (!refusal) return undefined;
  if (refusal.reason === 'soldOut' || refusal.reason === 'withdrawn') return refusal.reason;
  if (line.quantity > 1) {
    const half = Math.ceil(line.quantity / 2);
    for (const quantity of [half, line.quantity - half]) await putMost(shop, { ...line, quantity });
  }
  return 'leftOut';
}

/** Adds discount codes to those of the current bag. The shop decides whether they still apply. */
const addCodes = (shop: Shop, codes: readonly string[]) =>
  reconcileBag(shop, [], {
    message: 'Unable to move the discount codes',
    async sendOther(cart) {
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
    if ((await getBagId()) === bagId) await setBagId();
    const notices: CartNotice[] = [];
    if (lines.length === 1 || (await put(shop, lines))) {
      for (const line of lines) {
        const reason = await putMost(shop, line);
        if (reason) notices.push({ reason, lineId: line.id, title: line.product?.title });
      }
    }
    if (items.some(({ id }) => done.has(id))) {
      if (codes.length) await addCodes(shop, codes);
      addNotice({ reason: 'refilled', lineId: bagId });
    }
    for (const { id } of [...lines, { id: bagId }]) done.add(id);
    for (const notice of notices) addNotice(notice);
  });
