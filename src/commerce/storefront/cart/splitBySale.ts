import type { CartLineInput } from '@framework/storefront-api/schema.generated';
import type { CartNotice } from '@/records/shop/CorlaCart';
import type { BagLine } from './bagLines';

/**
 * Of the lines of a bag, those that can be put into another one, and what the shopper is to be told of the rest. The shop
 * says of each variant that it still has whether it can be bought.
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
