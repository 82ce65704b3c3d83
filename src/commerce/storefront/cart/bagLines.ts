import type { CartApiObjectFragment } from '@framework/storefront-api/fragments.generated';
import type { AttributeInput } from '@framework/storefront-api/schema.generated';
import { APP_CHECK_TOKEN_KEY } from '@/core/constants';

/* The lines of the shop's bag. Each has a quantity of one variant. */

export type Cart = CartApiObjectFragment;

/** The content of a line. The same variant with other attributes is in another line. */
export type LineContent = { attributes: AttributeInput[]; merchandiseId: string };

export type BagLine = LineContent & { id: string; quantity: number; title: string };

export const toAttributes = (
  attributes: readonly { key: string; value?: string | null }[] = [],
): AttributeInput[] => attributes.map(({ key, value }) => ({ key, value: value ?? '' }));

/** The part of the shop's cart with its lines. */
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

/** Returns the lines of a bag, or none without a bag. */
export const getBagLines = (cart: BagRecord | undefined): BagLine[] =>
  cart?.lines.edges.map(({ node: { attributes, id, merchandise, quantity } }) => ({
    attributes: toAttributes(attributes),
    id,
    merchandiseId: merchandise.id,
    quantity,
    title: merchandise.product.title,
  })) ?? [];

/**
 * Returns a key for the contents of a line. It ignores the order of the attributes, and the value of the app-check
 * token, which is different each time.
 */
export const getLineKey = ({ attributes, merchandiseId }: LineContent): string => {
  const attributeKeys = attributes.map(({ key, value }) =>
    key === APP_CHECK_TOKEN_KEY ? key : `${key}=${value}`,
  );
  return JSON.stringify([merchandiseId, ...attributeKeys.sort()]);
};

/** Finds a line by its id, or by the key of its content. */
export const findLine = (cart: BagRecord | undefined, { key }: { key: string }): BagLine | undefined =>
  getBagLines(cart).find((line) => line.id === key || getLineKey(line) === key);

export const getLineQuantity = (cart: BagRecord | undefined, line: { key: string }): number =>
  findLine(cart, line)?.quantity ?? 0;
