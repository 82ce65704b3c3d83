import { View } from 'react-native';
import { getTitle } from '@/commerce/products/lookUps';
import { CTAButtonTypes } from '@/components/ui/CTAButton/types';
import { Text } from '@/components/ui/Text/Text';
import type { CorlaProduct } from '@/records/shop/CorlaProduct';
import { AddToBagButton } from '@/screens/product/addToBag/AddToBagButton';
import { ShopifyPrice } from '@/screens/product/price/ShopifyPrice';
import { ProductSwatches } from '@/screens/product/swatches/ProductSwatches';
import { useSelectedColor } from '@/screens/product/swatches/useSelectedColor';
import { CarouselImage } from './CarouselImage';
import { HeartButton } from './HeartButton';
import type { CarouselItemProps } from './types';
import { useOpenItem } from './useOpenItem';

type Props = CarouselItemProps & { product: CorlaProduct };

/** A product in a carousel. Pressing a color shows the product in that color. */
export function CarouselSingleItem({ product: originalProduct, ...props }: Props) {
  const { buttonWidth, hasBottomButton, hasHeartIcon, hidePrice, isOffscreen } = props;
  const { isColorLoading, product, selectColor } = useSelectedColor(originalProduct);
  const openProduct = useOpenItem(props);
  const [name] = getTitle(product.title);
  return (
    <View style={{ flex: 1, justifyContent: 'space-between', rowGap: 12 }}>
      <View style={{ rowGap: 12 }}>
        <CarouselImage {...props} onPress={() => openProduct(product)} product={product} />
        {hasHeartIcon && <HeartButton {...props} product={originalProduct} />}
        <View style={{ paddingRight: 10, rowGap: 12 }}>
          <Text type="georgia-xs">{name}</Text>
          {!hidePrice && <ShopifyPrice priceTextProps={{ type: 'proxima-2xs' }} product={product} />}
          <ProductSwatches
            isOffscreen={isOffscreen}
            onSwatchSelect={selectColor}
            product={product}
            showLessSwatches
          />
        </View>
      </View>
      {hasBottomButton && (
        <View style={{ width: buttonWidth }}>
          <AddToBagButton
            promptsForSize={false}
            buttonType={CTAButtonTypes.secondary}
            isColorLoading={isColorLoading}
            product={product}
          />
        </View>
      )}
    </View>
  );
}
