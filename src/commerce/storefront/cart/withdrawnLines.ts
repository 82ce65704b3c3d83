import { GraphQLClientError, type GraphQLFault } from '@framework/storefront-api/GraphQLClientError';
import { markSoldOut } from '@/commerce/products/queries/cachedProducts';
import { requestShop } from '@/commerce/storefront/storeClients';
import { g } from '@/core/guards/g';
import { duringSession } from '@/core/session/session';
import { removeLinesMutation } from './bag.documents';
import { getLastBag, tick } from './bagCache';
import { addNotice, isNewRemoval } from './bagNotices';
import { getBagVariables } from './ownBag';
import { cartMerchandiseQuery, variantProductsQuery } from './withdrawnLines.documents';

/* A bag with withdrawn products can't be read, so their lines are removed. */

const hasVariants = g.object({ nodes: g.array(g.object({ id: g.string() }).nullable()) });

/** Returns whether an error is caused by a withdrawn product. */
const isWithdrawal = ({ message, path }: GraphQLFault): boolean =>
  Array.isArray(path) && path.at(-1) === 'product' && message.includes('non-null');

/**
 * Returns the data of a response whose only errors are withdrawn products, and rethrows any other error. The shop
 * returns null for such a variant, and an error with its path.
 */
export function getDataOrRethrow(error: unknown): unknown {
  if (!(error instanceof GraphQLClientError)) throw error;
  const { data, errors = [] } = error.response;
  if (!errors.length || !errors.every(isWithdrawal)) throw error;
  return data;
}

/** Removes the lines of withdrawn products. Their notices are added first, since the removal may hang. */
export async function removeWithdrawnLines(cartId: string): Promise<void> {
  const requestedAt = tick();
  const { cart } = await duringSession(requestShop(cartMerchandiseQuery, { id: cartId }));
  const lines = cart?.lines.edges.map(({ node }) => node) ?? [];
  const variants = lines.map(({ merchandise }) => merchandise.id);
  const pendingNodes = requestShop(variantProductsQuery, { ids: variants }).catch(getDataOrRethrow);
  const available = await duringSession<unknown>(pendingNodes);
  if (!hasVariants(available)) throw new Error('Invalid response for the variants of the bag.');
  const isAvailable = (id: string) => available.nodes.some((variant) => variant?.id === id);
  const ids = lines.flatMap(({ id, merchandise }) => (isAvailable(merchandise.id) ? [] : id));
  if (!ids.length) return;
  const withdrawn = getLastBag()?.lines.edges.filter(({ node }) => ids.includes(node.id)) ?? [];
  for (const { node } of withdrawn) markSoldOut(node.merchandise.product.id);
  for (const lineId of ids) if (isNewRemoval(requestedAt, lineId)) addNotice({ reason: 'withdrawn', lineId });
  await duringSession(requestShop(removeLinesMutation, { cartId, ids, ...(await getBagVariables()) }));
}
