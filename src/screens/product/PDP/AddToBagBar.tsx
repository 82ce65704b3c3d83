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

/** The "Add to Bag" bar at the bottom of a product page, above the tab bar. */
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
  /** Whether another color is selected and still loading. */
  isColorLoading: boolean;
  /** Whether the full product failed to load. */
  hasFailed: boolean;
  onRetry: () => Promise<unknown>;
};

/** Returns the product's current action button and the sheets that it opens. */
export function useLoadableBagButton({ hasFailed, isColorLoading, onRetry, product, variantId }: Props): {
  button: ReactElement;
  sheets?: ReactElement;
} {
  const { screenWidth } = useScreenDimensions();
  const { button, sheets } = useAddToBagButton({
    isColorLoading,
    product,
    selectedVariantId: variantId,
    style: { height: HEIGHT },
  });
  if (product.type !== PRODUCT_TYPE.REDUCED) return { button, sheets };
  if (hasFailed) return { button: <TryAgain onPress={onRetry} /> };
  return { button: <Skeleton bars={[{ height: HEIGHT, width: screenWidth - 40 }]} /> };
}
