import { useNavigation } from '@react-navigation/native';
import { useIsMutating } from '@tanstack/react-query';
import { useState } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { isSizeOption } from '@/commerce/products/options';
import { withVariantPrice } from '@/commerce/products/priceRange';
import { ShopifyError } from '@/commerce/storefront/cart/ShopifyError';
import { CTAButton, type CTAButtonProps } from '@/components/ui/CTAButton/CTAButton';
import { useMinimumInterval } from '@/components/ui/useMinimumInterval/useMinimumInterval';
import { ExplainedError } from '@/core/changes/ExplainedError';
import { ONE_SECOND_IN_MS } from '@/core/constants';
import { duringSession } from '@/core/session/session';
import { delay } from '@/core/utilities/timing';
import { addToCart } from '@/customer/cart/cart';
import { explainBagFailure } from '@/customer/cart/getCartOrThrow';
import { delayCheckoutUntil } from '@/customer/cart/pendingChanges';
import { i18n, keys } from '@/i18n/i18n';
import { useAction } from '@/navigation/page/useAction';
import type { CorlaProduct } from '@/records/shop/CorlaProduct';
import { analytics } from '@/reports/analytics/analytics';
import { useProductBadge } from '@/screens/product/badge/getProductBadge';
import { getOptionsToPrompt } from '@/screens/product/sizes/productOptions';
import { createStyles, useStyles } from '@/theme/styles';

/** The delay before a retry after an unexplained failure, since the shop may be overloaded. */
const RETRY_DELAY_MS = 5 * ONE_SECOND_IN_MS;

/** The minimum interval between such retries. The first one counts from when the button mounted. */
const RETRY_INTERVAL_MS = 10 * ONE_SECOND_IN_MS;

type Props = {
  product: CorlaProduct;
  /** The variant that a press adds to the bag. */
  variantId: string | undefined;
  /** Called by a press while there is no variant. Without it, the button is then disabled. */
  onSelectSize?: () => void;
  /** Called once the bag has the variant, if the screen is still focused. */
  onAdded: (variantId: string) => void;
  /** Whether the button's label says that a size is missing. */
  promptsForSize?: boolean;
  /** Whether another color is selected and still loading, so that this one must not be bought. */
  isColorLoading?: boolean;
  buttonType?: CTAButtonProps['type'];
  style?: StyleProp<ViewStyle>;
};

/**
 * A button that adds a variant to the bag. Its label says why that isn't possible, or why it has just failed: a limit
 * was reached, or the reason is unknown. All other failures, and limits too, are explained in a toast.
 */
export function AddVariantButton({
  product,
  variantId,
  onSelectSize,
  onAdded,
  promptsForSize = true,
  isColorLoading = false,
  buttonType,
  style,
}: Props) {
  const { styles } = useStyles(stylesFactory);
  const { isFocused } = useNavigation();
  const { minimumDelay } = useMinimumInterval(RETRY_INTERVAL_MS);
  const { canAddToCart, ctaText } = useProductBadge(product);
  /** A lack of stock only applies to its variant, and any other failure to the whole product. */
  const [lastFailure, setFailure] = useState<{ id: string; isLimit: boolean }>();
  const failure = [product.id, variantId].includes(lastFailure?.id) ? lastFailure : undefined;
  /** The variant that is being added: meanwhile, another size may be selected. */
  const [addedId, setAddedId] = useState(variantId);

  const add = async (id: string): Promise<void> => {
    setFailure(undefined);
    if (failure && !failure.isLimit) {
      // The checkout waits for the delay, too. `addToCart` itself makes it wait for the addition.
      await delayCheckoutUntil(duringSession(delay(RETRY_DELAY_MS).then(minimumDelay)));
    }
    const { data, error, reason } = await duringSession(addToCart(id, product));
    if (data) {
      analytics.screen.logItemAddToBag(withVariantPrice(product, id));
      // If the size sheet has closed, the screen below it still shows the confirmation.
      if (isFocused()) onAdded(id);
      return;
    }
    const isLimit = reason === 'limit' || reason === 'fewerLeft';
    const hasMessage = error instanceof ShopifyError && error.displayMessage !== undefined;
    const isExplained = reason !== undefined || hasMessage || error instanceof ExplainedError;
    if (isLimit || !isExplained) setFailure({ id: reason === 'fewerLeft' ? id : product.id, isLimit });
    if (isExplained) throw new ExplainedError(explainBagFailure(error));
  };
  // The data is for reports, and lets the same variant's other button find this addition.
  const action = { name: 'add-to-cart', reportData: { variantId: addedId } };
  const addition = useAction(action, add);
  if (!addition.loading && addedId !== variantId) setAddedId(variantId);
  // Another button may be adding the variant: for screen readers, a product's page has two.
  const isAdding = useIsMutating({
    mutationKey: [action.name],
    predicate: ({ meta }) => variantId !== undefined && meta?.variantId === variantId,
  });

  const missingOptions = canAddToCart && promptsForSize && !variantId ? getOptionsToPrompt(product) : [];
  const isDisabled = !canAddToCart || !(variantId || onSelectSize);
  const isInactive = isDisabled || missingOptions.length > 0;
  const getText = () => {
    if (missingOptions.length > 0) {
      const option = missingOptions.map(({ label }) => label).join(' / ');
      return missingOptions.every(isSizeOption)
        ? i18n.string(keys.pdp.selectASize)
        : i18n.string(keys.pdp.selectOption, { option });
    }
    if (canAddToCart && failure)
      return i18n.string(failure.isLimit ? keys.pdp.maxQuantity : keys.errors.addToCart);
    return ctaText ?? i18n.string(keys.pdp.addToBag);
  };
  return (
    <CTAButton
      disabled={isDisabled}
      handleOnPress={() => (variantId ? addition.handleOnPress(variantId) : onSelectSize?.())}
      // Distinguishes several such buttons on a screen.
      hint={product.title}
      loading={addition.loading || isAdding > 0 || isColorLoading}
      style={[isInactive && styles.inactive, style]}
      styleText={[isInactive && styles.inactiveText, failure && !isInactive && styles.failure]}
      text={getText()}
      type={buttonType}
    />
  );
}

const stylesFactory = createStyles(({ textErrorSecondary }) => ({
  failure: { color: textErrorSecondary },
  inactive: { backgroundColor: '#828282', borderColor: '#828282' },
  inactiveText: { color: '#FFFFFF' },
}));
