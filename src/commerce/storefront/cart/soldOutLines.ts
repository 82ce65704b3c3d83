import type { CartApiObjectFragment } from '@framework/commerce-datasource/operations/answers.generated';
import type { RequestStamp } from '@/commerce/products/queries/productUpdates';
import { updateProductCache } from '@/commerce/products/queries/updateProductCache';
import { readLines } from './bagLines';
import type { Shop } from './readBag';
import { stopAskingFor } from './settleTasks';

/** Gives a bag without the lines that have sold out. */
export const withoutSoldOut = ({ lines, ...cart }: CartApiObjectFragment): CartApiObjectFragment => ({
  ...cart,
  lines: { ...lines, edges: lines.edges.filter(({ node }) => node.quantity) },
});

/** Notes which products have sold out, so that screens show it, and only a new press asks for them again. */
export function noteSoldOut(cart: CartApiObjectFragment, stamp: RequestStamp): void {
  const soldOut = cart.lines.edges.flatMap(({ node }) => (node.quantity ? [] : node));
  if (!soldOut.length) return;
  updateProductCache(
    soldOut.map(({ merchandise: { id, product } }) => ({
      id: product.id,
      slug: product.handle,
      available: product.availableForSale,
      variants: [{ id, available: false }],
    })),
    stamp,
  );
  for (const line of readLines(cart)) if (!line.quantity) stopAskingFor(line);
}

/** Removes the lines that have sold out: the shop keeps them with a quantity of 0, and refuses the checkout. */
export async function removeSoldOut(
  { cartVariables, sdk }: Shop,
  cart: CartApiObjectFragment,
): Promise<void> {
  const ids = readLines(cart).flatMap(({ id, quantity }) => (quantity ? [] : id));
  if (ids.length) await sdk.cartApiLinesRemove({ cartId: cart.id, ids, ...cartVariables });
}
