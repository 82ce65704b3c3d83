import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { isSize } from '@/commerce/products/options';
import { Pressable } from '@/components/ui/Pressable/Pressable';
import { Skeleton } from '@/components/ui/Skeleton/Skeleton';
import { Text } from '@/components/ui/Text/Text';
import { useScreenDimensions } from '@/components/ui/useScreenDimensions/useScreenDimensions';
import { PRODUCT_TYPE } from '@/core/enums/products';
import { i18n, keys } from '@/i18n/i18n';
import type { CorlaProduct } from '@/records/shop/CorlaProduct';
import { useProductBadge } from '@/screens/product/badge/useProductBadge';
import { getChoiceName, getChoices } from './choices';
import { getSizeType, isFootwear } from './getSizes';
import { ProductSizeChart } from './ProductSizeChart';
import { SizeButtons } from './SizeButtons';
import { useChoice } from './useChoice';

type Props = {
  product: CorlaProduct;
  /** Whether the full product failed to load. */
  hasFailed?: boolean;
  selectedVariantId?: string;
  /** Called with undefined while the selection is incomplete. */
  setSelectedVariantId: (variantId: string | undefined) => void;
};

/** The selection of a product's size and other options. */
export function ProductSizes({ hasFailed = false, product, ...selection }: Props) {
  const { screenWidth } = useScreenDimensions();
  const { canAddToCart } = useProductBadge(product);

  // A reduced product has no sizes yet. A skeleton reserves their space.
  if (product.type === PRODUCT_TYPE.REDUCED) {
    if (hasFailed) return null;
    return <Skeleton bars={[{ height: 36, top: 27, width: screenWidth - 40 }]} speed={0.75} />;
  }
  return canAddToCart && <Choices {...selection} key={product.id} product={product} />;
}

function Choices({ product, selectedVariantId, setSelectedVariantId }: Omit<Props, 'hasFailed'>) {
  const { choice, choose } = useChoice(product, selectedVariantId, setSelectedVariantId);
  const choices = getChoices(product);
  if (!choices.length) return null;
  return (
    <View style={styles.choices}>
      {choices.map((option) => (
        <View key={option.id} style={styles.sizes}>
          <View style={styles.header}>
            <Text type="proxima-regular-xs">{getChoiceName(option)}</Text>
            {isSize(option) && <SizeGuide product={product} />}
          </View>
          <SizeButtons
            name={getChoiceName(option)}
            onSelect={(value) => choose(option.id, value)}
            selected={choice[option.id]}
            sizes={option.values}
            unit={isSize(option) && isFootwear(product) ? getSizeType(product.tags) : undefined}
          />
        </View>
      ))}
    </View>
  );
}

/** The link that opens the size chart. */
function SizeGuide({ product }: { product: CorlaProduct }) {
  const [isChartOpen, setChartOpen] = useState(false);
  return (
    <>
      <Pressable accessibilityRole="link" hitSlop={12} onPress={() => setChartOpen(!isChartOpen)}>
        <Text style={styles.guide} type="proxima-regular-xs">
          {i18n.string(keys.pdp.sizeGuide)}
        </Text>
      </Pressable>
      <ProductSizeChart onClose={() => setChartOpen(false)} product={product} visible={isChartOpen} />
    </>
  );
}

const styles = StyleSheet.create({
  choices: { gap: 18 },
  sizes: { gap: 12 },
  header: { flexDirection: 'row', justifyContent: 'space-between' },
  guide: { textDecorationLine: 'underline' },
});
