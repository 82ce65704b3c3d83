import { updateDiscountCodesMutation } from '@/commerce/storefront/cart/bag.documents';
import { getBagId, getBagVariables } from '@/commerce/storefront/cart/ownBag';
import { requestShop } from '@/commerce/storefront/storeClients';

/** Enters a discount code, as shoppers do at the checkout. The app has to fetch the bag again. */
export async function enterPromo(code: string): Promise<void> {
  const cartId = (await getBagId()) ?? '';
  await requestShop(updateDiscountCodesMutation, {
    cartId,
    discountCodes: [code],
    ...(await getBagVariables()),
  });
}
