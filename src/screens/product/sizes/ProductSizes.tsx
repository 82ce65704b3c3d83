import { useState } from 'react';
import { View } from 'react-native';
import { Pressable } from '@/components/ui/Pressable/Pressable';
import { Skeleton } from '@/components/ui/Skeleton/Skeleton';
import { Text } from '@/components/ui/Text/Text';
import { useScreenDimensions } from '@/components/ui/useScreenDimensions/useScreenDimensions';
import { PRODUCT_TYPE } from '@/core/enums/products';
import { i18n, keys } from '@/i18n/i18n';
import type { CorlaProduct } from '@/records/shop/CorlaProduct';
import { useProductBadge } from '@/screens/product/badge/useProductBadge';
import { createStyles, useStyles } from '@/theme/styles';
import { getSelectableSizes } from './getSizes';
import { SizeButtons } from './SizeButtons';
import { SizeChartWebviewModal } from './SizeChartWebviewModal';
import { useSizeChartUrl } from './useSizeChartUrl';

type Props = {
  product: CorlaProduct;
  /** The rest of the product could not be read. */
  hasFailed?: boolean;
  selectedVariantId?: string;
  setSelectedVariantId: (variantId: string) => void;
};

/** The sizes that a product can be had in, and what they measure. */
export function ProductSizes({ hasFailed = false, product, selectedVariantId, setSelectedVariantId }: Props) {
  const { styles } = useStyles(stylesFactory);
  const { screenWidth } = useScreenDimensions();
  const { canAddToCart } = useProductBadge(product);
  const sizeChartUrl = useSizeChartUrl(product);
  const [isChartOpen, setChartOpen] = useState(false);

  // A list tells little of its products: the rest is on its way, to where the sizes will be.
  if (product.type === PRODUCT_TYPE.REDUCED) {
    if (hasFailed) return null;
    return <Skeleton bars={[{ height: 36, top: 27, width: screenWidth - 40 }]} speed={0.75} />;
  }
  const sizes = canAddToCart ? getSelectableSizes(product).filter(({ label }) => label) : [];
  if (!sizes.length) return null;
  return (
    <View style={styles.sizes}>
      <View style={styles.header}>
        <Text type="proxima-regular-xs">{i18n.string(keys.pdp.size)}</Text>
        <Pressable accessibilityRole="link" hitSlop={12} onPress={() => setChartOpen(!isChartOpen)}>
          <Text style={styles.guide} type="proxima-regular-xs">
            {i18n.string(keys.pdp.sizeGuide)}
          </Text>
        </Pressable>
      </View>
      <SizeButtons
        onSelect={setSelectedVariantId}
        product={product}
        selectedVariantId={selectedVariantId}
        sizes={sizes}
      />
      {sizeChartUrl && (
        <SizeChartWebviewModal onClose={() => setChartOpen(false)} url={sizeChartUrl} visible={isChartOpen} />
      )}
    </View>
  );
}

const stylesFactory = createStyles({
  sizes: { gap: 12 },
  header: { flexDirection: 'row', justifyContent: 'space-between' },
  guide: { textDecorationLine: 'underline' },
});
