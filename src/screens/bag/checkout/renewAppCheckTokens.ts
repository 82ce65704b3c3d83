import type { CartLineUpdateInput } from '@framework/storefront-api/schema.generated';
import { findAppCheckToken, withAppCheckToken } from '@/commerce/appCheckAttribute';
import { getAppCheckToken } from '@/commerce/appCheckToken';
import { ShopifyError } from '@/commerce/storefront/cart/ShopifyError';
import { ExplainedError } from '@/core/changes/ExplainedError';
import { fetchCart, updateCartItems } from '@/customer/cart/cart';
import { explainBagFailure } from '@/customer/cart/getCartOrThrow';
import { i18n, keys } from '@/i18n/i18n';
import type { CorlaCart } from '@/records/shop/CorlaCart';

const getErrorMessage = (refusal: ShopifyError): string =>
  refusal.reason ? explainBagFailure(refusal) : refusal.userErrors.map(({ message }) => message).join(' ');

/**
 * Renews the App Check tokens on the lines of products that are sold only in the app, since the shop refuses expired
 * ones. Throws with the reason for each product that the shop refuses.
 */
export async function renewAppCheckTokens({ items }: CorlaCart): Promise<void> {
  const itemsWithToken = items.filter(({ data }) => findAppCheckToken(data.attributes));
  const token = itemsWithToken.length > 0 && (await getAppCheckToken());
  if (!token) return;
  const lines = itemsWithToken.flatMap(({ data: { attributes = [] }, id }) =>
    findAppCheckToken(attributes) === token ? [] : { id, attributes: withAppCheckToken(attributes, token) },
  );
  const update = async (changedLines: CartLineUpdateInput[]) => {
    const { error } = await updateCartItems(changedLines);
    if (error === undefined || error instanceof ShopifyError) return error;
    throw error;
  };
  const batchError = lines.length ? await update(lines) : undefined;
  if (!batchError) return;
  // The shop applies all lines of a request or none, so each line is retried alone. Those that have since left the bag
  // are skipped, since the bag shows a notice about them.
  const bag = (await fetchCart()) ?? { items };
  const reasons: string[] = [];
  for (const line of lines) {
    const item = bag.items.find(({ id }) => id === line.id);
    const refusal = item && (lines.length > 1 ? await update([line]) : batchError);
    const title = item?.product?.title ?? i18n.string(keys.cart.unnamed);
    if (refusal) reasons.push(`${title}: ${getErrorMessage(refusal)}`);
  }
  if (reasons.length) throw new ExplainedError(reasons.join('\n'));
}
