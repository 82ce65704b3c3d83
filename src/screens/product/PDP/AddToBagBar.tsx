import { View } from 'react-native';
import Animated from 'react-native-reanimated';
import type { CorlaProduct } from '@/commerce/records/CorlaProduct';
import { Skeleton } from '@/components/ui/Skeleton/Skeleton';
import { useScreenDimensions } from '@/components/ui/useScreenDimensions/useScreenDimensions';
import { PRODUCT_TYPE } from '@/core/enums/products';
import type { useBottomTabVisibilityOnScroll } from '@/navigation/tabBar/scroll/useBottomTabVisibilityOnScroll';
import { AddToBagButton } from '@/screens/product/addToBag/AddToBagButton';
import { TryAgain } from '@/screens/product/TryAgain';
import { createStyles, useStyles } from '@/theme/styles';

type Props = {
  product: CorlaProduct;
  variantId?: string;
  /** The rest of the product could not be read. */
  hasFailed: boolean;
  onRetry: () => Promise<unknown>;
  gapStyle: ReturnType<typeof useBottomTabVisibilityOnScroll>['animatedBottomGapStyle'];
};

/** Stays at the bottom of a product's page, above the tab bar. */
export function AddToBagBar({ gapStyle, ...props }: Props) {
  const { styles } = useStyles(stylesFactory);
  return (
    <View style={styles.panel}>
      <Action {...props} />
      <Animated.View style={gapStyle} />
    </View>
  );
}

const HEIGHT = 40;

function Action({ hasFailed, onRetry, product, variantId }: Omit<Props, 'gapStyle'>) {
  const { screenWidth } = useScreenDimensions();
  if (product.type !== PRODUCT_TYPE.REDUCED) {
    return <AddToBagButton product={product} selectedVariantId={variantId} style={{ height: HEIGHT }} />;
  }
  if (hasFailed) return <TryAgain onPress={onRetry} />;
  return <Skeleton bars={[{ height: HEIGHT, width: screenWidth - 40 }]} />;
}

const stylesFactory = createStyles(({ systemBackgroundPrimary }) => ({
  panel: {
    backgroundColor: systemBackgroundPrimary,
    borderTopLeftRadius: 10,
    borderTopRightRadius: 10,
    boxShadow: '0 -2px 10px rgba(0, 0, 0, 0.12)',
    paddingHorizontal: 20,
    paddingVertical: 24,
  },
}));
