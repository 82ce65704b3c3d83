import type { CartApiObjectFragment } from '@framework/commerce-datasource/operations/answers.generated';
import type { CartLineInput, CartLineUpdateInput } from '@framework/storefront-api/schema.generated';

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

const count = (lines: readonly BagLine[], isMeant: (line: BagLine) => boolean): number =>
  lines.filter(isMeant).reduce((sum, { quantity }) => sum + quantity, 0);

/** Whether a bag holds fewer of a line than before. */
export const hasShrunk = (
  before: readonly BagLine[],
  cart: CartApiObjectFragment,
  lineId: string,
): boolean => {
  const isMeant = ({ id }: BagLine) => id === lineId;
  return count(readLines(cart), isMeant) < count(before, isMeant);
};

/** A bag shows an addition when it holds more of what was put in than before. */
export function watchAddition(before: readonly BagLine[], merchandiseIds: readonly string[]): IsMadeIn {
  const isMeant = ({ merchandiseId }: BagLine) => merchandiseIds.includes(merchandiseId);
  return (cart) => count(readLines(cart), isMeant) > count(before, isMeant);
}

type Attributes = readonly { key: string; value?: string | null }[];

const holds = ({ attributes }: Pick<BagLine, 'attributes'>, given: Attributes): boolean =>
  given.every(({ key, value }) =>
    attributes.some((attribute) => attribute.key === key && attribute.value === value),
  );

/** Something that is put into a bag, and what lay there before. */
export type Addition = { cartId: string; before: readonly BagLine[]; lines: readonly CartLineInput[] };

/**
 * How many a bag should hold of each line that has got more than was put in: a browser sends a request again by itself when
 * its connection has broken.
 */
export function findSurplus(
  cart: CartApiObjectFragment,
  { before, cartId, lines }: Addition,
): CartLineUpdateInput[] {
  if (cart.id !== cartId) return [];
  return lines.flatMap(({ attributes, merchandiseId, quantity }) => {
    // One variant can lie in several lines, which differ in their attributes.
    const isMeant = (line: BagLine) =>
      line.merchandiseId === merchandiseId &&
      line.attributes.length === (attributes?.length ?? 0) &&
      holds(line, attributes ?? []);
    const wanted = count(before, isMeant) + (quantity ?? 1);
    const line = readLines(cart).find(isMeant);
    return line && line.quantity > wanted ? [{ id: line.id, quantity: wanted }] : [];
  });
}

/** A bag shows a line's quantity when it holds as many as wanted, or at least not as many as before. */
export function watchQuantity(before: readonly BagLine[], lineId: string, wanted: number): IsMadeIn {
  const isMeant = ({ id }: BagLine) => id === lineId;
  return (cart) => {
    const now = count(readLines(cart), isMeant);
    return now === wanted || now !== count(before, isMeant);
  };
}

/** A bag shows an update when its line carries what the update gave it. */
export const watchUpdates =
  (updates: readonly CartLineUpdateInput[]): IsMadeIn =>
  ({ lines }) =>
    updates.every(({ attributes, id, quantity }) =>
      lines.edges.some(
        ({ node }) =>
          node.id === id && (quantity ?? node.quantity) === node.quantity && holds(node, attributes ?? []),
      ),
    );
