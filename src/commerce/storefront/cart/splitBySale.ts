import type { CartLineInput } from '@framework/storefront-api/schema.generated';
import type { CartNotice } from '@/records/shop/CorlaCart';
import type { BagLine } from './bagLines';

/**
 * Splits a bag's lines into those that can be put into another bag, and notices for the rest. `sold` says for each
 * variant that the shop still has whether it can be bought.
 */
export function splitBySale(
  lines: readonly BagLine[],
  sold: ReadonlyMap<string, boolean>,
): { wanted: CartLineInput[]; notices: CartNotice[] } {
  const canBeBought = ({ merchandiseId }: BagLine) => sold.get(merchandiseId) === true;
  return {
    wanted: lines.filter(canBeBought).map(({ attributes, merchandiseId, quantity }) => ({
      attributes: attributes.map(({ key, value }) => ({ key, value: value ?? '' })),
      merchandiseId,
      quantity,
    })),
    notices: lines
      .filter((line) => !canBeBought(line))
      .map(({ id, merchandiseId, title }) => ({
        reason: sold.has(merchandiseId) ? 'soldOut' : 'withdrawn',
        lineId: id,
        title,
      })),
  };
}
