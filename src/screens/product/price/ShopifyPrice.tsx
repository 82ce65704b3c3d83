import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text, type TextProps } from '@/components/ui/Text/Text';
import { usePalette } from '@/components/ui/Text/usePalette';
import { type Price, WithPrice } from './WithPrice';

type TextStyleProps = { priceTextProps?: Partial<TextProps> };

type Props = TextStyleProps & Omit<ComponentProps<typeof WithPrice>, 'children'>;

/**
 * A product's price for this shopper, with the regular or previous price struck through. Some products show no price.
 */
export const ShopifyPrice = ({ product, variantId, ...textStyleProps }: Props) => (
  <WithPrice product={product} variantId={variantId}>
    {(price) => price && <PriceText {...textStyleProps} {...price} />}
  </WithPrice>
);

export function PriceText({ priceTextProps = defaultTextProps, reference, current }: TextStyleProps & Price) {
  const { textPrimary, textSecondary } = usePalette();
  return (
    <View style={styles.row}>
      <Text color={textPrimary} {...priceTextProps}>
        {current}
      </Text>
      {reference && (
        <Text color={textSecondary} {...priceTextProps} style={[priceTextProps.style, styles.struck]}>
          {reference}
        </Text>
      )}
    </View>
  );
}

const defaultTextProps = { letterSpacing: 0.5, lineHeight: 15, type: 'proxima-xs' } as const;

const styles = StyleSheet.create({
  row: { columnGap: 4, flexDirection: 'row', flexWrap: 'wrap' },
  struck: { textDecorationLine: 'line-through' },
});
