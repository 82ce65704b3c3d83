import { useState } from 'react';
import { View } from 'react-native';
import { getTitle } from '@/commerce/products/lookUps';
import { showsPrice } from '@/commerce/products/priceRange';
import { DownCaretIcon } from '@/components/ui/CaretIcons';
import { MediaComponent } from '@/components/ui/MediaComponent';
import { useRetainedState } from '@/components/ui/PageContent';
import { Pressable } from '@/components/ui/Pressable';
import { PressableText } from '@/components/ui/PressableText';
import { Text } from '@/components/ui/Text/Text';
import { useScreenDimensions } from '@/components/ui/useScreenDimensions';
import { i18n, keys } from '@/i18n/i18n';
import type { CorlaProduct, Variant } from '@/records/shop/CorlaProduct';
import { AddToBagButton } from '@/screens/product/addToBag/AddToBagButton';
import { useProductBadge } from '@/screens/product/badge/getProductBadge';
import { ProductPrice } from '@/screens/product/ProductPrice';
import { findSelectedVariant } from '@/screens/product/sizes/productOptions';
import { SelectSizeModal } from '@/screens/product/sizes/SelectSizeModal';
import { usePreselectedProductSize } from '@/screens/product/sizes/usePreselectedProductSize';
import { useOpenProduct } from '@/screens/product/useOpenProduct';
import { assetsImages } from '@/theme/images/assetsImages';
import { createStyles, useStyles } from '@/theme/styles';

const HORIZONTAL_PADDING = 40;

/** A product that can be bought without leaving the screen. For list tiles see `PIPProductItem`. */
export function ProductCard({ product }: { product: CorlaProduct }) {
  const { styles } = useStyles(stylesFactory);
  const preselected = usePreselectedProductSize({ product });
  const { canAddToCart } = useProductBadge(product);
  const [selectedId, setSelectedId] = useRetainedState<string | undefined>(`size/${product.id}`, undefined);
  const [isPickerOpen, setPickerOpen] = useState(false);

  const selected = findSelectedVariant(product, selectedId, preselected);
  // If the selected size has sold out, the button prompts for another one instead of falling back to the first.
  const shownVariant =
    selected ?? (selectedId ? undefined : product.variants?.find(({ available }) => available));
  // Shows the variant that will be added, even if no other one is left.
  const hasVariants = canAddToCart && showsPrice(product) && (product.variants?.length ?? 0) > 1;
  return (
    <View style={styles.card}>
      <Details product={product} variantId={shownVariant?.id} />
      <View style={styles.row}>
        {shownVariant && hasVariants && (
          <SizeButton onPress={() => setPickerOpen(true)} variant={shownVariant} />
        )}
        <View style={styles.rest}>
          <AddToBagButton product={product} selectedVariantId={shownVariant?.id} />
        </View>
      </View>
      <SelectSizeModal
        isOpen={isPickerOpen}
        onClose={() => setPickerOpen(false)}
        onSelect={setSelectedId}
        product={product}
        selectedVariantId={selected?.id}
      />
    </View>
  );
}

function Details({ product, variantId }: { product: CorlaProduct; variantId?: string }) {
  const { styles } = useStyles(stylesFactory);
  const { screenWidth } = useScreenDimensions();
  const openProduct = useOpenProduct();
  const [name, color] = getTitle(product.title);
  const open = () => openProduct(product);
  const uri = product.images[0]?.uri;
  const imageSize = (screenWidth - HORIZONTAL_PADDING) / 3;
  return (
    <View style={styles.row}>
      <Pressable accessibilityLabel={name} accessibilityRole="link" onPress={open} style={styles.third}>
        <MediaComponent
          imageWidth={imageSize}
          placeholderSource={assetsImages.pdp.placeholder2}
          // Images have their own aspect ratio.
          style={!uri && { height: imageSize, width: imageSize }}
          url={uri}
        />
      </Pressable>
      <View style={[styles.rest, styles.details]}>
        <PressableText lineHeight={16} onPress={open} type="georgia-sm">
          {name}
        </PressableText>
        {color !== '' && (
          <Text letterSpacing={0.5} textTransform="none" type="proxima-2xs">
            {`${i18n.string(keys.pdp.color)} ${color}`}
          </Text>
        )}
        <ProductPrice priceTextProps={{ type: 'proxima-2xs' }} product={product} variantId={variantId} />
      </View>
    </View>
  );
}

function SizeButton({ onPress, variant: { title } }: { onPress: () => void; variant: Variant }) {
  const { palette, styles } = useStyles(stylesFactory);
  return (
    <Pressable
      accessibilityLabel={title}
      accessibilityRole="menu"
      onPress={onPress}
      style={[styles.third, styles.size]}
    >
      <Text letterSpacing={0.5} numberOfLines={1} style={styles.sizeName} type="proxima-xs">
        {title}
      </Text>
      <DownCaretIcon color={palette.iconPrimary} height={7} viewBox="0 0 40 23" width={11} />
    </Pressable>
  );
}

const stylesFactory = createStyles(({ bordersPrimary }) => ({
  card: { gap: 18 },
  row: { columnGap: 18, flexDirection: 'row' },
  third: { flexBasis: '33%' },
  rest: { flex: 1 },
  details: { rowGap: 2 },
  size: {
    alignItems: 'center',
    borderColor: bordersPrimary,
    borderWidth: 1,
    flexDirection: 'row',
    justifyContent: 'space-between',
    paddingHorizontal: 12,
  },
  sizeName: { flexShrink: 1 },
}));
