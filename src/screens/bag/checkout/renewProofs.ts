import type { CartLineUpdateInput } from '@framework/storefront-api/schema.generated';
import { getAppCheckToken } from '@/commerce/appCheckToken';
import { findProof, withProof } from '@/commerce/proof';
import { ShopifyError } from '@/commerce/storefront/cart/ShopifyError';
import { ExplainedError } from '@/core/changes/ExplainedError';
import type { Dispatch } from '@/core/store/actionTypes';
import { catchUpCart, updateCartItems } from '@/customer/cart/cart';
import { explainBagFailure } from '@/customer/cart/requireChange';
import { i18n, keys } from '@/i18n/i18n';
import type { CorlaCart } from '@/records/shop/CorlaCart';

const explain = (refusal: ShopifyError): string =>
  refusal.reason ? explainBagFailure(refusal) : refusal.userErrors.map(({ message }) => message).join(' ');

/**
 * Renews the app's proofs for products that are sold only in the app, since the shop refuses expired ones. Throws with
 * the reason for each product that the shop no longer sells.
 */
export async function renewProofs(dispatch: Dispatch, { items }: CorlaCart): Promise<void> {
  const proven = items.filter(({ data }) => findProof(data.attributes));
  const proof = proven.length > 0 && (await getAppCheckToken());
  if (!proof) return;
  const lines = proven.flatMap(({ data: { attributes = [] }, id }) =>
    findProof(attributes) === proof ? [] : { id, attributes: withProof(attributes, proof) },
  );
  const update = async (some: CartLineUpdateInput[]) => {
    const { error } = await updateCartItems(dispatch, some);
    if (error === undefined || error instanceof ShopifyError) return error;
    throw error;
  };
  const whole = lines.length ? await update(lines) : undefined;
  if (!whole) return;
  // The shop applies a request as a whole or not at all. A line may have left the bag meanwhile, which a notice shows.
  const { data: bag = { items } } = await catchUpCart(dispatch);
  const reasons: string[] = [];
  for (const line of lines) {
    const item = bag.items.find(({ id }) => id === line.id);
    const refusal = item && (lines.length > 1 ? await update([line]) : whole);
    const title = item?.product?.title ?? i18n.string(keys.cart.unnamed);
    if (refusal) reasons.push(`${title}: ${explain(refusal)}`);
  }
  if (reasons.length) throw new ExplainedError(reasons.join('\n'));
}
