import type { CartApiObjectFragment } from '@framework/commerce-datasource/operations/answers.generated';
import type { AttributeInput } from '@framework/storefront-api/schema.generated';
import { ENTRY_CHECKOUT_TOKEN_KEY } from '@/core/constants';

/** The lines of the shop's bag: each has some pieces of one variant. */

export type Cart = CartApiObjectFragment;

/** The contents of a line. The same variant with other attributes lies in another line. */
export type Goods = { attributes: AttributeInput[]; merchandiseId: string };

export type BagLine = Goods & { id: string; quantity: number; title: string };

export const toAttributes = (
  given: readonly { key: string; value?: string | null }[] = [],
): AttributeInput[] => given.map(({ key, value }) => ({ key, value: value ?? '' }));

/** The parts of the shop's record of a bag that tell of its lines. */
export type BagRecord = {
  id: string;
  lines: {
    edges: readonly {
      node: {
        attributes: readonly { key: string; value: string | null }[];
        id: string;
        merchandise: { id: string; product: { title: string } };
        quantity: number;
      };
    }[];
  };
};

/** Without a bag, there are no lines. */
export const readLines = (cart: BagRecord | undefined): BagLine[] =>
  cart?.lines.edges.map(({ node: { attributes, id, merchandise, quantity } }) => ({
    attributes: toAttributes(attributes),
    id,
    merchandiseId: merchandise.id,
    quantity,
    title: merchandise.product.title,
  })) ?? [];

/**
 * Names a line by its goods. The order of the attributes makes no difference, nor does the value of a proof, which is another one each
 * time.
 */
export const getGoodsKey = ({ attributes, merchandiseId }: Goods): string => {
  const names = attributes.map(({ key, value }) =>
    key === ENTRY_CHECKOUT_TOKEN_KEY ? key : `${key}=${value}`,
  );
  return JSON.stringify([merchandiseId, ...names.sort()]);
};

/** Finds a line by its id or its goods. */
export const findLine = (cart: BagRecord | undefined, { key }: { key: string }): BagLine | undefined =>
  readLines(cart).find((line) => line.id === key || getGoodsKey(line) === key);

export const countPieces = (cart: BagRecord | undefined, line: { key: string }): number =>
  findLine(cart, line)?.quantity ?? 0;
