import Animated from 'react-native-reanimated';
import { BottomPanel } from '@/components/ui/BottomPanel/BottomPanel';
import { Skeleton } from '@/components/ui/Skeleton/Skeleton';
import { useScreenDimensions } from '@/components/ui/useScreenDimensions/useScreenDimensions';
import { PRODUCT_TYPE } from '@/core/enums/products';
import { TryAgain } from '@/navigation/page/TryAgain';
import type { useBottomTabVisibilityOnScroll } from '@/navigation/tabBar/scroll/useBottomTabVisibilityOnScroll';
import type { CorlaProduct } from '@/records/shop/CorlaProduct';
import { AddToBagButton } from '@/screens/product/addToBag/AddToBagButton';

type Props = {
  product: CorlaProduct;
  variantId?: string;
  /** As for `AddToBagButton`. */
  isChanging: boolean;
  /** Whether the rest of the product could not be read. */
  hasFailed: boolean;
  onRetry: () => Promise<unknown>;
  gapStyle: ReturnType<typeof useBottomTabVisibilityOnScroll>['animatedBottomGapStyle'];
};

/** The bar with "Add to Bag" at the bottom of a product's page, above the tab bar. */
export function AddToBagBar({ gapStyle, ...props }: Props) {
  return (
    <BottomPanel>
      <AddToBag {...props} />
      <Animated.View style={gapStyle} />
    </BottomPanel>
  );
}

const HEIGHT = 40;

/** What the bar offers for the product at the moment. */
export function AddToBag({ hasFailed, isChanging, onRetry, product, variantId }: Omit<Props, 'gapStyle'>) {
  const { screenWidth } = useScreenDimensions();
  if (product.type !== PRODUCT_TYPE.REDUCED) {
    return (
      <AddToBagButton
        isChanging={isChanging}
        product={product}
        selectedVariantId={variantId}
        style={{ height: HEIGHT }}
      />
    );
  }
  if (hasFailed) return <TryAgain onPress={onRetry} />;
  return <Skeleton bars={[{ height: HEIGHT, width: screenWidth - 40 }]} />;
}
