import { CorlaFastImage } from '@/components/ui/CorlaFastImage/CorlaFastImage';
import { Pressable } from '@/components/ui/Pressable/Pressable';
import type { CorlaProduct } from '@/records/shop/CorlaProduct';
import { prefetchProduct } from '@/screens/product/useOpenProduct';
import { resizeShopifyImageURI } from '@/theme/imageSizing';
import { assetsImages } from '@/theme/images/assetsImages';
import { createStyles, useStyles } from '@/theme/styles';
import type { CarouselItemProps } from './types';

type Props = Pick<CarouselItemProps, 'imageHeight' | 'imageStyle' | 'imageWidth' | 'isOffscreen'> & {
  product: CorlaProduct;
  onPress: () => void;
};

const IMAGE_SCALE = 1.5;

const getImage = ({ images, options }: CorlaProduct) =>
  (images[0] ?? options[0]?.values[0]?.images?.[0])?.uri;

/** The image of a product in a carousel. */
export function CarouselImage({
  product,
  imageHeight = 0,
  imageStyle,
  imageWidth = 0,
  isOffscreen,
  onPress,
}: Props) {
  const { styles } = useStyles(stylesFactory);
  const uri = resizeShopifyImageURI(getImage(product), imageWidth, imageHeight, IMAGE_SCALE);
  const source = uri ? { uri } : assetsImages.pdp.placeholder2;
  return (
    <Pressable
      accessibilityLabel={product.title}
      accessibilityRole="image"
      onPress={onPress}
      onPressIn={() => prefetchProduct(product)}
    >
      <CorlaFastImage
        source={isOffscreen ? undefined : source}
        style={[styles.image, { height: imageHeight, width: imageWidth }, imageStyle]}
      />
    </Pressable>
  );
}

const stylesFactory = createStyles(({ systemBackgroundHover }) => ({
  // Visible until the image has loaded.
  image: { backgroundColor: systemBackgroundHover },
}));
