import { GraphQLClientError, type GraphQLFault } from '@framework/storefront-api/GraphQLClientError';
import { tell } from '@/commerce/products/queries/newestFacts';
import { askShop } from '@/commerce/products/queries/productNews';
import { g } from '@/core/guards/g';
import { during } from '@/core/session/session';
import type { Shop } from './readBag';
import { addNotices, recallProducts } from './rememberedBag';
import { cartMerchandiseQuery, variantProductsQuery } from './withdrawnLines.documents';

/** Products that the shop has withdrawn while they lay in a bag, which can't be read with them. */

const isVariant = g.object({
  id: g.string(),
  availableForSale: g.boolean(),
  product: g.object({ id: g.string() }),
});
const hasVariants = g.object({ nodes: g.array(isVariant.nullable()) });

/** Whether an error means that a variant's product was withdrawn, and not that the shop has failed. */
const isWithdrawal = ({ message, path }: GraphQLFault): boolean =>
  Array.isArray(path) && path.at(-1) === 'product' && message.includes('non-null');

/**
 * Gives the data of an answer whose only errors are withdrawn products. The platform replaces such a variant with null,
 * and adds an error with the path to it.
 */
export function readWithoutProducts(error: unknown): unknown {
  if (!(error instanceof GraphQLClientError)) throw error;
  const { data, errors = [] } = error.response;
  if (!errors.length || !errors.every(isWithdrawal)) throw error;
  return data;
}

/** The variants that the shop still has, each with whether it can be bought. */
export async function findSold(
  { client }: Pick<Shop, 'client'>,
  ids: readonly string[],
): Promise<ReadonlyMap<string, boolean>> {
  const question = askShop();
  const answer = await client.request(variantProductsQuery, { ids }).catch(readWithoutProducts);
  if (!hasVariants(answer)) throw new Error('The shop does not tell what it has.');
  const variants = answer.nodes.flatMap((node) => node ?? []);
  tell(
    variants.map(({ availableForSale: available, id, product }) => ({
      id: product.id,
      variants: [{ id, available }],
    })),
    question,
  );
  return new Map(variants.map(({ availableForSale, id }) => [id, availableForSale]));
}

/** Removes the lines whose products the shop no longer has, and notes them for the shopper. */
export async function takeOutWithdrawn(shop: Shop, cartId: string): Promise<void> {
  const { cart } = await during(shop.client.request(cartMerchandiseQuery, { id: cartId }));
  const lines = cart?.lines.edges.map(({ node }) => node) ?? [];
  const variants = lines.map(({ merchandise }) => merchandise.id);
  const sold = await during(findSold(shop, variants));
  const ids = lines.flatMap(({ id, merchandise }) => (sold.has(merchandise.id) ? [] : id));
  if (!ids.length) return;
  tell(recallProducts(ids).map(({ handle, id }) => ({ available: false, id, slug: handle })));
  await during(shop.sdk.cartApiLinesRemove({ cartId, ids, ...shop.cartVariables }));
  addNotices(...ids.map((lineId) => ({ reason: 'withdrawn' as const, lineId })));
}
