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

/** Tells from the bag whether a change was made. */
export type IsMadeIn = (cart: CartApiObjectFragment) => boolean;

const count = (lines: readonly BagLine[], isMeant: (line: BagLine) => boolean): number =>
  lines.filter(isMeant).reduce((sum, { quantity }) => sum + quantity, 0);

/** Whether a line has a smaller quantity than before. */
export const hasShrunk = (
  before: readonly BagLine[],
  cart: CartApiObjectFragment,
  lineId: string,
): boolean => {
  const isMeant = ({ id }: BagLine) => id === lineId;
  return count(readLines(cart), isMeant) < count(before, isMeant);
};

/** An addition was made if the bag has more of these products than before. */
export function watchAddition(before: readonly BagLine[], merchandiseIds: readonly string[]): IsMadeIn {
  const isMeant = ({ merchandiseId }: BagLine) => merchandiseIds.includes(merchandiseId);
  return (cart) => count(readLines(cart), isMeant) > count(before, isMeant);
}

type Attributes = readonly { key: string; value?: string | null }[];

const holds = ({ attributes }: Pick<BagLine, 'attributes'>, given: Attributes): boolean =>
  given.every(({ key, value }) =>
    attributes.some((attribute) => attribute.key === key && attribute.value === value),
  );

/** Products that are added to a bag, with its lines before that. */
export type Addition = { cartId: string; before: readonly BagLine[]; lines: readonly CartLineInput[] };

/**
 * Finds lines that have more products than were added, and gives their right quantities. This happens when a browser
 * repeats a request after its connection has broken.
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

/** A quantity was set if the line has it now, or at least another one than before. */
export function watchQuantity(before: readonly BagLine[], lineId: string, wanted: number): IsMadeIn {
  const isMeant = ({ id }: BagLine) => id === lineId;
  return (cart) => {
    const now = count(readLines(cart), isMeant);
    return now === wanted || now !== count(before, isMeant);
  };
}

/** An update was made if the lines have the new values. */
export const watchUpdates =
  (updates: readonly CartLineUpdateInput[]): IsMadeIn =>
  ({ lines }) =>
    updates.every(({ attributes, id, quantity }) =>
      lines.edges.some(
        ({ node }) =>
          node.id === id && (quantity ?? node.quantity) === node.quantity && holds(node, attributes ?? []),
      ),
    );
