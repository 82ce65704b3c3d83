import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { withVariantPrice } from '@/commerce/products/priceRange';
import { type RefusalReason, ShopifyError } from '@/commerce/storefront/cart/ShopifyError';
import { useMinimumDelay } from '@/components/ui/useMinimumDelay/useMinimumDelay';
import { ExplainedError } from '@/core/changes/ExplainedError';
import { ONE_SECOND_IN_MS } from '@/core/constants';
import { duringSession } from '@/core/session/session';
import { delay } from '@/core/utilities/timing';
import { addToCart } from '@/customer/cart/cart';
import { explainBagFailure } from '@/customer/cart/getCartOrThrow';
import { delayCheckoutUntil } from '@/customer/cart/pendingChanges';
import { useAction } from '@/navigation/page/useAction';
import type { CorlaProduct } from '@/records/shop/CorlaProduct';
import { analytics } from '@/reports/analytics/analytics';

/** The delay before a retry after an unexplained failure, since the shop may be overloaded. */
const RETRY_DELAY_MS = 5 * ONE_SECOND_IN_MS;

/** The minimum interval between such retries. The first one counts from when the button mounted. */
const RETRY_INTERVAL_MS = 10 * ONE_SECOND_IN_MS;

type Failure = {
  productId: string;
  variantId: string;
  /** Why the shopper can't add more of the product: a quantity limit, or too few left in stock. */
  limitReason?: RefusalReason;
};

type Options = {
  product: CorlaProduct;
  variantId?: string;
  /** Called with the added variant, if the screen is still focused. */
  onAdded?: (variantId: string) => unknown;
};

/**
 * Adds one item of a variant to the bag. A failure is shown in a toast, or by the button (`failure`):
 *
 *   failure                         shown in           next press
 *   no response                     toast              retries at once
 *   the product is gone             toast              retries at once
 *   quantity limit, or low stock    toast and button   retries at once
 *   another rule of the shop        toast              retries at once
 *   any other error                 button             retries after a delay
 */
export function useAddToBag({ product, variantId = '', onAdded }: Options) {
  const { isFocused } = useNavigation();
  const { minimumDelay } = useMinimumDelay(RETRY_INTERVAL_MS);
  const [lastFailure, setFailure] = useState<Failure>();
  // A failure applies to its color only, and a lack of stock to its size only.
  const appliesToSelection =
    lastFailure?.limitReason === 'fewerLeft'
      ? lastFailure.variantId === variantId
      : lastFailure?.productId === product.id;
  const failure = appliesToSelection ? lastFailure : undefined;

  const waitBeforeRetry = () => delay(RETRY_DELAY_MS).then(minimumDelay);
  const add = async (): Promise<void> => {
    setFailure(undefined);
    if (failure && !failure.limitReason) await duringSession(waitBeforeRetry());
    const { data, error, reason } = await duringSession(addToCart(variantId, product));
    if (data) {
      analytics.screen.logItemAddToBag(withVariantPrice(product, variantId));
      // If the size sheet has closed, the screen below it still shows the confirmation.
      if (isFocused()) onAdded?.(variantId);
      return;
    }
    const limitReason = reason === 'soldOut' || reason === 'withdrawn' ? undefined : reason;
    const hasShopMessage = error instanceof ShopifyError && error.displayMessage !== undefined;
    const isShownInToast = reason !== undefined || hasShopMessage || error instanceof ExplainedError;
    if (limitReason || !isShownInToast) setFailure({ productId: product.id, variantId, limitReason });
    if (isShownInToast) throw new ExplainedError(explainBagFailure(error));
  };
  // `addToCart` itself blocks the checkout too, but not during the delay before it.
  const press = () => delayCheckoutUntil(add());
  return { ...useAction('add-to-cart', press), failure };
}
