import type { StyleProp, ViewStyle } from 'react-native';
import { isSizeOption } from '@/commerce/products/options';
import { CTAButton, type CTAButtonProps } from '@/components/ui/CTAButton/CTAButton';
import type { CTAButtonTypes } from '@/components/ui/CTAButton/types';
import { i18n, keys } from '@/i18n/i18n';
import type { CorlaProduct } from '@/records/shop/CorlaProduct';
import { useProductBadge } from '@/screens/product/badge/useProductBadge';
import { getOptionsToPrompt } from '@/screens/product/sizes/productOptions';
import { createStyles, useStyles } from '@/theme/styles';
import { useAddToBag } from './useAddToBag';

type Props = {
  product: CorlaProduct;
  /** The variant that a press adds to the bag. */
  variantId?: string;
  /** Called if no size is selected. Without it, the button is disabled until one is. */
  onSelectSize?: () => void;
  /** Whether the button's label says that a size is missing. */
  promptsForSize?: boolean;
  /** Called once the bag has the variant, if the screen is still focused. */
  onAdded?: (variantId: string) => unknown;
  /** See `AddToBagButton`. */
  isColorLoading?: boolean;
  buttonType?: CTAButtonTypes;
  style?: StyleProp<ViewStyle>;
};

/** Returns the props of a button that adds a variant to the bag. Its label explains why if that isn't possible. */
export function useBagButton({
  product,
  variantId,
  onSelectSize,
  promptsForSize = true,
  onAdded,
  isColorLoading = false,
  buttonType,
  style,
}: Props): CTAButtonProps {
  const { styles } = useStyles(stylesFactory);
  const { canAddToCart, ctaText } = useProductBadge(product);
  const { failure, handleOnPress: add, loading } = useAddToBag({ product, variantId, onAdded });

  const missingOptions = getOptionsToPrompt(product);
  const isMissingSize = canAddToCart && promptsForSize && !variantId && missingOptions.length > 0;
  const isDisabled = !canAddToCart || (!variantId && !onSelectSize);
  const isInactive = isDisabled || isMissingSize;
  const getText = () => {
    if (isMissingSize && missingOptions.every(isSizeOption)) return i18n.string(keys.pdp.selectASize);
    if (isMissingSize) {
      const option = missingOptions.map(({ label }) => label).join(' / ');
      return i18n.string(keys.pdp.selectOption, { option });
    }
    // Limits and a lack of stock share this label. The toast explains which it is.
    if (canAddToCart && failure)
      return i18n.string(failure.limitReason ? keys.pdp.maxQuantity : keys.errors.addToCart);
    return ctaText ?? i18n.string(keys.pdp.addToBag);
  };
  const press = () => {
    if (!product.id) return undefined;
    return variantId ? add() : onSelectSize?.();
  };
  return {
    disabled: isDisabled,
    handleOnPress: press,
    // Distinguishes several such buttons on a screen.
    hint: product.title,
    loading: loading || isColorLoading,
    style: [isInactive && styles.inactive, style],
    styleText: [isInactive && styles.inactiveText, failure && !isInactive && styles.failure],
    text: getText(),
    type: buttonType,
  };
}

export const BagButton = (props: Props) => <CTAButton {...useBagButton(props)} />;

const stylesFactory = createStyles(({ textErrorSecondary }) => ({
  failure: { color: textErrorSecondary },
  inactive: { backgroundColor: '#828282', borderColor: '#828282' },
  inactiveText: { color: '#FFFFFF' },
}));
