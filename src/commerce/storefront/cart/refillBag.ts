import { runExclusive } from '@framework/storage/runExclusive';
import type { CartLineInput } from '@framework/storefront-api/schema.generated';
import { takeTurn } from '@/core/changes/takeTurn';
import { perSession } from '@/core/session/session';
import { putInto } from './fillBag';
import { BAG, confirmInBag } from './lostAnswers';
import { getBagId, setBagId } from './ownBag';
import type { Shop } from './readBag';
import { addNotices, type BagLine, type FormerBag, remember } from './rememberedBag';
import { ShopifyError } from './ShopifyError';
import { findSold } from './withdrawnLines';

/** The lines of expired bags that are in another one, or can't come into it, and the bags whose codes are there, too. */
const getDone = perSession(() => new Set<string>());

const toInput = ({ attributes, merchandiseId, quantity }: BagLine): CartLineInput => ({
  attributes: attributes.map(({ key, value }) => ({ key, value: value ?? '' })),
  merchandiseId,
  quantity,
});

/** Halves a list, or else the quantity of its only line. */
function halve(lines: readonly BagLine[]): (readonly BagLine[])[] {
  const middle = Math.ceil(lines.length / 2);
  if (lines.length > 1) return [lines.slice(0, middle), lines.slice(middle)];
  return lines.flatMap((line) => {
    const half = Math.ceil(line.quantity / 2);
    return line.quantity > 1 ? [half, line.quantity - half].map((quantity) => [{ ...line, quantity }]) : [];
  });
}

/** Puts everything into the bag that may go there, and gives the lines of which something is refused. */
async function putMost(
  lines: readonly BagLine[],
  put: (lines: readonly BagLine[]) => Promise<void>,
): Promise<readonly BagLine[]> {
  try {
    if (lines.length) await put(lines);
    return [];
  } catch (error) {
    if (!(error instanceof ShopifyError)) throw error;
  }
  // The shop takes all of a request, or nothing.
  const halves = halve(lines);
  if (!halves.length) return lines;
  const refused: BagLine[] = [];
  for (const half of halves) refused.push(...(await putMost(half, put)));
  return refused;
}

/** Adds discount codes to those of the current bag. The shop decides whether they still apply. */
const addCodes = (shop: Shop, codes: readonly string[]): Promise<void> =>
  takeTurn(BAG, async (inTime) => {
    const cartId = await getBagId();
    if (!cartId) return;
    const { cart } = await inTime(shop.sdk.getCartApiDiscountCodes({ id: cartId }));
    const discountCodes = [...new Set([...(cart?.discountCodes.map(({ code }) => code) ?? []), ...codes])];
    const payload = await confirmInBag(shop, {
      cartId,
      inTime,
      message: 'Unable to move the discount codes',
      isMadeIn: (bag) => codes.every((code) => bag.discountCodes.some((other) => other.code === code)),
      setting: `codes of ${cartId}`,
      send: async () => {
        const answer = await shop.sdk.cartApiDiscountCodesUpdate({
          cartId,
          discountCodes,
          ...shop.cartVariables,
        });
        return { payload: answer.cartDiscountCodesUpdate };
      },
    });
    remember(payload);
  });

/**
 * Puts the lines of an expired, unpaid bag into the current one, or into a new one, and its discount codes with them.
 * After a failure, the next call goes on with the rest.
 */
export const refillBag = (shop: Shop, expired: FormerBag): Promise<void> =>
  // A checkout may say twice that it has expired.
  runExclusive(`refill ${expired.id}`, async () => {
    const done = getDone();
    const lines = expired.lines.filter(({ id }) => !done.has(id));
    const codes = done.has(expired.id) ? [] : expired.codes;
    if (!lines.length && !codes.length) return;
    const ids = lines.map(({ merchandiseId }) => merchandiseId);
    const sold = await takeTurn(BAG, (inTime) => inTime(findSold(shop, ids)));
    const isSold = ({ merchandiseId }: BagLine) => sold.get(merchandiseId) === true;
    const refused = await putMost(lines.filter(isSold), (some) =>
      takeTurn(BAG, async (inTime) => {
        const cartId = await getBagId();
        const other = cartId === expired.id ? undefined : cartId;
        remember(await putInto(shop, other, some.map(toInput), inTime));
        for (const { id } of some) done.add(id);
      }),
    );

    if (expired.lines.some(({ id }) => done.has(id))) {
      if (codes.length) await addCodes(shop, codes);
      addNotices({ reason: 'refilled', lineId: expired.id });
    } else if ((await getBagId()) === expired.id) await setBagId();
    done.add(expired.id);
    for (const line of lines) {
      const { id, merchandiseId, title } = line;
      done.add(id);
      if (!sold.has(merchandiseId)) addNotices({ reason: 'withdrawn', lineId: id, title });
      else if (!isSold(line)) addNotices({ reason: 'soldOut', lineId: id, title });
      else if (refused.some((other) => other.id === id)) addNotices({ reason: 'leftOut', lineId: id, title });
    }
  });
