import type { CartApiObjectFragment } from '@framework/commerce-datasource/operations/answers.generated';
import type { CartLineUpdateInput } from '@framework/storefront-api/schema.generated';

export type BagLine = {
  id: string;
  merchandiseId: string;
  title: string;
  quantity: number;
  attributes: CartApiObjectFragment['lines']['edges'][number]['node']['attributes'];
};

export const readLines = ({ lines }: CartApiObjectFragment): BagLine[] =>
  lines.edges.map(({ node: { attributes, id, merchandise, quantity } }) => ({
    attributes,
    id,
    merchandiseId: merchandise.id,
    title: merchandise.product.title,
    quantity,
  }));

/** Tells by the bag whether a change was made. */
export type IsMadeIn = (cart: CartApiObjectFragment) => boolean;

/** A bag shows a change of some lines when it holds as many of them as wanted, or at least not as many as before. */
export function watchLines(
  before: readonly BagLine[],
  isMeant: (line: BagLine) => boolean,
  wanted?: number,
): IsMadeIn {
  const count = (lines: readonly BagLine[]) =>
    lines.filter(isMeant).reduce((sum, { quantity }) => sum + quantity, 0);
  return (cart) => {
    const now = count(readLines(cart));
    return now === wanted || now !== count(before);
  };
}

/** A bag shows an update when its line carries what the update gave it. */
export const watchUpdates =
  (updates: readonly CartLineUpdateInput[]): IsMadeIn =>
  ({ lines }) =>
    updates.every(({ attributes, id, quantity }) =>
      lines.edges.some(
        ({ node }) =>
          node.id === id &&
          (quantity ?? node.quantity) === node.quantity &&
          (attributes ?? []).every(({ key, value }) =>
            node.attributes.some((attribute) => attribute.key === key && attribute.value === value),
          ),
      ),
    );
