import type { PropsWithChildren, ReactElement } from 'react';
import Animated from 'react-native-reanimated';
import { BottomPanel } from '@/components/ui/BottomPanel/BottomPanel';
import { Skeleton } from '@/components/ui/Skeleton/Skeleton';
import { useScreenDimensions } from '@/components/ui/useScreenDimensions/useScreenDimensions';
import { PRODUCT_TYPE } from '@/core/enums/products';
import { TryAgain } from '@/navigation/page/TryAgain';
import type { useBottomTabVisibilityOnScroll } from '@/navigation/tabBar/scroll/useBottomTabVisibilityOnScroll';
import type { CorlaProduct } from '@/records/shop/CorlaProduct';
import { useAddToBagButton } from '@/screens/product/addToBag/AddToBagButton';

type BarProps = PropsWithChildren<{
  gapStyle: ReturnType<typeof useBottomTabVisibilityOnScroll>['animatedBottomGapStyle'];
}>;

/** The bar with "Add to Bag" at the bottom of a product's page, above the tab bar. */
export const AddToBagBar = ({ children, gapStyle }: BarProps) => (
  <BottomPanel>
    {children}
    <Animated.View style={gapStyle} />
  </BottomPanel>
);

const HEIGHT = 40;

type Props = {
  product: CorlaProduct;
  variantId?: string;
  /** As for `AddToBagButton`. */
  isChanging: boolean;
  /** Whether the rest of the product could not be read. */
  hasFailed: boolean;
  onRetry: () => Promise<unknown>;
};

/** The action that the page offers for the product at the moment, and the sheets that it opens. */
export function useBagAction({ hasFailed, isChanging, onRetry, product, variantId }: Props): {
  action: ReactElement;
  sheets?: ReactElement;
} {
  const { screenWidth } = useScreenDimensions();
  const { button, sheets } = useAddToBagButton({
    isChanging,
    product,
    selectedVariantId: variantId,
    style: { height: HEIGHT },
  });
  if (product.type !== PRODUCT_TYPE.REDUCED) return { action: button, sheets };
  if (hasFailed) return { action: <TryAgain onPress={onRetry} /> };
  return { action: <Skeleton bars={[{ height: HEIGHT, width: screenWidth - 40 }]} /> };
}
