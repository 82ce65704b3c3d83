import { StyleSheet, View } from 'react-native';
import { isSizeOption } from '@/commerce/products/options';
import { useRetainedState } from '@/components/ui/PageContent';
import { Skeleton } from '@/components/ui/Skeleton';
import { Text } from '@/components/ui/Text/Text';
import { useScreenDimensions } from '@/components/ui/useScreenDimensions';
import { PRODUCT_TYPE } from '@/core/enums/products';
import { i18n, keys } from '@/i18n/i18n';
import type { CorlaProduct } from '@/records/shop/CorlaProduct';
import { useProductBadge } from '@/screens/product/badge/getProductBadge';
import {
  findVariantsByOptions,
  getOptionLabel,
  getSelectableOptions,
  getSelectedValues,
  type SelectedValues,
} from './productOptions';
import { SizeButtons } from './SizeButtons';
import { SizeChartLink } from './SizeChartLink';
import { getSizeType, isFootwear } from './sizingSystem';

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

/** With several options, a variant is selected as soon as it is the only match. */
function OptionList({ product, selectedVariantId, setSelectedVariantId }: Omit<Props, 'hasFailed'>) {
  const [pickedValues, setPickedValues] = useRetainedState<SelectedValues>(`choice/${product.id}`, {});
  const variant = product.variants?.find(({ id }) => id === selectedVariantId);
  // A complete selection is discarded when its variant is no longer selected.
  const partialSelection = findVariantsByOptions(product, pickedValues).length > 1 ? pickedValues : {};
  const selectedValues = variant ? getSelectedValues(variant) : partialSelection;
  const selectValue = (optionId: string, value: string) => {
    const combined = { ...selectedValues, [optionId]: value };
    // Earlier selections are dropped if no available variant combines them with the latest one.
    const next = findVariantsByOptions(product, combined).length ? combined : { [optionId]: value };
    const [match, ...otherMatches] = findVariantsByOptions(product, next);
    setPickedValues(next);
    setSelectedVariantId(otherMatches.length ? undefined : match?.id);
  };
  const selectableOptions = getSelectableOptions(product);
  if (!selectableOptions.length) return null;
  return (
    <View style={styles.list}>
      {selectableOptions.map((option) => (
        <View key={option.id} style={styles.sizes}>
          <View style={styles.header}>
            <Text type="proxima-regular-xs">{getOptionLabel(option)}</Text>
            {isSizeOption(option) && (
              <SizeChartLink
                product={product}
                text={i18n.string(keys.pdp.sizeGuide)}
                type="proxima-regular-xs"
              />
            )}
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

const styles = StyleSheet.create({
  list: { gap: 18 },
  sizes: { gap: 12 },
  header: { flexDirection: 'row', justifyContent: 'space-between' },
});
