import { updateDiscountCodesMutation } from '@/commerce/storefront/cart/bag.documents';
import { getBagId } from '@/commerce/storefront/cart/ownBag';
import { currentShop } from '@/commerce/storefront/currentShop';

/** Enters a discount code, as shoppers do at the checkout. The app has to fetch the bag again. */
export async function enterPromo(code: string): Promise<void> {
  const shop = await currentShop;
  const variables = { cartId: (await getBagId()) ?? '', discountCodes: [code], ...shop.cartVariables };
  await shop.client.request(updateDiscountCodesMutation, variables);
}
