import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { isSizeOption } from '@/commerce/products/options';
import { Pressable } from '@/components/ui/Pressable/Pressable';
import { Skeleton } from '@/components/ui/Skeleton/Skeleton';
import { Text } from '@/components/ui/Text/Text';
import { useScreenDimensions } from '@/components/ui/useScreenDimensions/useScreenDimensions';
import { PRODUCT_TYPE } from '@/core/enums/products';
import { i18n, keys } from '@/i18n/i18n';
import type { CorlaProduct } from '@/records/shop/CorlaProduct';
import { useProductBadge } from '@/screens/product/badge/useProductBadge';
import { ProductSizeChart } from './ProductSizeChart';
import { getOptionLabel, getSelectableOptions } from './productOptions';
import { SizeButtons } from './SizeButtons';
import { getSizeType, isFootwear } from './sizingSystem';
import { useOptionSelection } from './useOptionSelection';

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
  return canAddToCart && <OptionList {...selection} key={product.id} product={product} />;
}

function OptionList({ product, selectedVariantId, setSelectedVariantId }: Omit<Props, 'hasFailed'>) {
  const { selectedValues, selectValue } = useOptionSelection(
    product,
    selectedVariantId,
    setSelectedVariantId,
  );
  const selectableOptions = getSelectableOptions(product);
  if (!selectableOptions.length) return null;
  return (
    <View style={styles.list}>
      {selectableOptions.map((option) => (
        <View key={option.id} style={styles.sizes}>
          <View style={styles.header}>
            <Text type="proxima-regular-xs">{getOptionLabel(option)}</Text>
            {isSizeOption(option) && <SizeGuide product={product} />}
          </View>
          <SizeButtons
            name={getOptionLabel(option)}
            onSelect={(value) => selectValue(option.id, value)}
            selected={selectedValues[option.id]}
            sizes={option.values}
            unit={isSizeOption(option) && isFootwear(product) ? getSizeType(product.tags) : undefined}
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
  list: { gap: 18 },
  sizes: { gap: 12 },
  header: { flexDirection: 'row', justifyContent: 'space-between' },
  guide: { textDecorationLine: 'underline' },
});
