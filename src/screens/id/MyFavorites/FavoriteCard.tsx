import { View } from 'react-native';
import { setInWishlist } from '@/backend/loyalty/wishlist/setInWishlist';
import { getColor, getTitle } from '@/commerce/products/lookUps';
import { MediaComponent } from '@/components/ui/MediaComponent';
import { Pressable } from '@/components/ui/Pressable';
import { Text } from '@/components/ui/Text/Text';
import { attempt } from '@/core/utilities/attempt';
import type { CorlaProduct } from '@/records/shop/CorlaProduct';
import { AddToBagButton } from '@/screens/product/addToBag/AddToBagButton';
import { HeartButton } from '@/screens/product/carousel/HeartButton';
import { ShopifyPrice } from '@/screens/product/price/ShopifyPrice';
import { useOpenProduct } from '@/screens/product/useOpenProduct';
import { createStyles, useStyles } from '@/theme/styles';

/** A favorite product. It leaves the list once it is in the bag. */
export function FavoriteCard({ product, width }: { product: CorlaProduct; width: number }) {
  const { styles } = useStyles(stylesFactory);
  const openProduct = useOpenProduct();
  const { description, images, metafields, title } = product;
  const [name, color] = getTitle(title);
  return (
    <View style={[styles.card, { width }]}>
      <View>
        <Pressable accessibilityLabel={title} accessibilityRole="button" onPress={() => openProduct(product)}>
          <MediaComponent
            imageWidth={width}
            style={[styles.image, { height: width, width }]}
            url={images[0]?.uri}
          />
        </Pressable>
        <HeartButton
          heartButtonStyle={[styles.heartButton, { left: width - HEART_SIZE - 10 }]}
          // On some products, an Easter egg of another size replaces the heart.
          heartIconStyle={metafields?.show_egg ? undefined : styles.heart}
          product={product}
        />
      </View>
      <Text lineHeight={17.5} numberOfLines={2} style={styles.name} type="georgia-md">
        {name}
      </Text>
      <Text numberOfLines={1} type="georgia-xs">
        {description ? getColor(description) : color}
      </Text>
      <ShopifyPrice product={product} />
      <AddToBagButton
        promptsForSize={false}
        onConfirmationClose={() => void attempt(() => setInWishlist(product.id, false))}
        product={product}
        style={styles.button}
      />
    </View>
  );
}

const HEART_SIZE = 35;

const stylesFactory = createStyles(({ systemBackgroundHover }) => ({
  card: { alignSelf: 'center', flexGrow: 1, gap: 6, paddingTop: 20 },
  // Visible until the image has loaded.
  image: { backgroundColor: systemBackgroundHover },
  heartButton: { borderRadius: HEART_SIZE / 2, height: HEART_SIZE, width: HEART_SIZE },
  heart: { height: 19, width: 21 },
  name: { marginTop: 4, minHeight: 35 },
  // Aligns the buttons of a row, however long the text above them is.
  button: { marginBottom: 20, marginTop: 'auto' },
}));
