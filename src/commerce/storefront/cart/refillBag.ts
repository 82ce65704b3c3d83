import { runExclusive } from '@framework/storage/runExclusive';
import { withPatience } from '@/core/changes/takeTurn';
import { perSession } from '@/core/session/session';
import { getBagId, setBagId } from './ownBag';
import type { Shop } from './readBag';
import { addNotices, type BagLine, type FormerBag } from './rememberedBag';
import { bring } from './requests';
import { ShopifyError } from './ShopifyError';
import { sendCodes } from './sendLines';
import { addPieces, toGoods } from './wishes';
import { findSold } from './withdrawnLines';

/** The lines of expired bags that are in another one, or can't come into it, and the bags whose codes are there, too. */
const getDone = perSession(() => new Set<string>());

/** Halves the quantity of a line. */
function halve(line: BagLine): BagLine[] {
  const half = Math.ceil(line.quantity / 2);
  return line.quantity > 1
    ? [half, line.quantity - half].map((quantity, place) => ({
        ...line,
        id: `${line.id} ${place}`,
        quantity,
      }))
    : [];
}

/** Puts everything into the bag that may go there, and gives the lines of which something is refused. */
async function putMost(shop: Shop, lines: readonly BagLine[]): Promise<BagLine[]> {
  // After a failure, the same lines mean the same pieces.
  const additions = lines.map((line) => ({ ...toGoods(line), name: line.id, quantity: line.quantity }));
  try {
    if (lines.length) await withPatience((inTime) => addPieces(shop, additions, inTime));
    for (const { id } of lines) getDone().add(id);
    return [];
  } catch (error) {
    if (!(error instanceof ShopifyError)) throw error;
  }
  // The shop takes all of a request, or nothing.
  const refused: BagLine[] = [];
  for (const line of lines) {
    const parts = lines.length > 1 ? [line] : halve(line);
    const left = parts.length ? [] : [line];
    for (const part of parts) left.push(...(await putMost(shop, [part])));
    if (left.length) refused.push(line);
  }
  return refused;
}

/** Adds discount codes to those of the current bag. The shop decides whether they still apply. */
const addCodes = (shop: Shop, codes: readonly string[]) =>
  withPatience((inTime) =>
    bring(shop, {
      inTime,
      isMet: (cart) =>
        !cart || codes.every((code) => cart.discountCodes.some((other) => other.code === code)),
      message: 'Unable to move the discount codes',
      send: (cart) =>
        sendCodes(shop, cart?.id ?? '', [...(cart?.discountCodes.map(({ code }) => code) ?? []), ...codes]),
    }),
  );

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
    const sold = await withPatience((inTime) => inTime(findSold(shop, ids)));
    const isSold = ({ merchandiseId }: BagLine) => sold.get(merchandiseId) === true;
    if ((await getBagId()) === expired.id) await setBagId();
    const refused = await putMost(shop, lines.filter(isSold));

    if (expired.lines.some(({ id }) => done.has(id))) {
      if (codes.length) await addCodes(shop, codes);
      addNotices({ reason: 'refilled', lineId: expired.id });
    }
    done.add(expired.id);
    for (const line of lines) {
      const { id, merchandiseId, title } = line;
      done.add(id);
      if (!sold.has(merchandiseId)) addNotices({ reason: 'withdrawn', lineId: id, title });
      else if (!isSold(line)) addNotices({ reason: 'soldOut', lineId: id, title });
      else if (refused.some((other) => other.id === id)) addNotices({ reason: 'leftOut', lineId: id, title });
    }
  });
