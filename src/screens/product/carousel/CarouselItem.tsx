import { View } from 'react-native';
import { getTitle } from '@/commerce/products/lookUps';
import { CorlaFastImage } from '@/components/ui/CorlaFastImage/CorlaFastImage';
import { Pressable } from '@/components/ui/Pressable';
import { Text } from '@/components/ui/Text/Text';
import type { CorlaProduct } from '@/records/shop/CorlaProduct';
import { analytics } from '@/reports/analytics/analytics';
import { AddToBagButton } from '@/screens/product/addToBag/AddToBagButton';
import { ProductPrice } from '@/screens/product/ProductPrice';
import { ProductSwatches } from '@/screens/product/swatches/ProductSwatches';
import { useSelectedColor } from '@/screens/product/swatches/useSelectedColor';
import { prefetchProduct, useOpenProduct } from '@/screens/product/useOpenProduct';
import { resizeShopifyImageURI } from '@/theme/imageSizing';
import { assetsImages } from '@/theme/images/assetsImages';
import { createStyles, useStyles } from '@/theme/styles';
import { HeartButton } from './HeartButton';

type ImageProps = {
  product: CorlaProduct;
  imageHeight: number;
  imageWidth: number;
  /** Whether the product is off-screen until the row is swiped. Its images render only then. */
  isOffscreen: boolean;
  /** The portal that contains the carousel, for analytics events. */
  event?: 'bag' | 'wishlist' | 'recently_viewed';
  onImagePress?: () => void;
};

export type CarouselItemProps = ImageProps & {
  /** Shows "Add to Bag" below the product. */
  hasBottomButton?: boolean;
  hasHeartIcon?: boolean;
  hidePrice?: boolean;
};

/** A product in a carousel. Pressing a color shows the product in that color. */
export function CarouselItem({
  hasBottomButton,
  hasHeartIcon,
  hidePrice,
  product: originalProduct,
  ...image
}: CarouselItemProps) {
  const { event, imageWidth, isOffscreen } = image;
  const { isColorLoading, product, selectColor } = useSelectedColor(originalProduct);
  const [name] = getTitle(product.title);
  return (
    <View style={{ flex: 1, justifyContent: 'space-between', rowGap: 12 }}>
      <View style={{ rowGap: 12 }}>
        <CarouselImage {...image} product={product} />
        {hasHeartIcon && <HeartButton event={event} imageWidth={imageWidth} product={originalProduct} />}
        <View style={{ paddingRight: 10, rowGap: 12 }}>
          <Text type="georgia-xs">{name}</Text>
          {!hidePrice && <ProductPrice priceTextProps={{ type: 'proxima-2xs' }} product={product} />}
          <ProductSwatches isOffscreen={isOffscreen} isShort onSwatchSelect={selectColor} product={product} />
        </View>
      </View>
      {hasBottomButton && (
        <View style={{ width: imageWidth }}>
          <AddToBagButton
            promptsForSize={false}
            buttonType="secondary"
            isColorLoading={isColorLoading}
            product={product}
          />
        </View>
      )}
    </View>
  );
}

const IMAGE_SCALE = 1.5;

/** The image of a product in a carousel, which opens the product. */
export function CarouselImage({
  event,
  imageHeight,
  imageWidth,
  isOffscreen,
  onImagePress,
  product,
}: ImageProps) {
  const { styles } = useStyles(stylesFactory);
  const openProduct = useOpenProduct();
  const uri = resizeShopifyImageURI(product.images[0]?.uri, imageWidth, imageHeight, IMAGE_SCALE);
  const source = uri ? { uri } : assetsImages.pdp.placeholder2;
  const open = () => {
    onImagePress?.();
    if (event) analytics.screen.logViewItem(event, product);
    openProduct(product);
  };
  return (
    <Pressable
      accessibilityLabel={product.title}
      accessibilityRole="image"
      onPress={open}
      onPressIn={() => prefetchProduct(product)}
    >
      <CorlaFastImage
        source={isOffscreen ? undefined : source}
        style={[styles.image, { height: imageHeight, width: imageWidth }]}
      />
    </Pressable>
  );
}

const stylesFactory = createStyles(({ systemBackgroundHover }) => ({
  // Visible until the image has loaded.
  image: { backgroundColor: systemBackgroundHover },
}));
