import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text, type TextProps } from '@/components/ui/Text/Text';
import { usePalette } from '@/components/ui/Text/usePalette';
import { type Price, Priced } from './Priced';

type Look = {
  priceTextProps?: Partial<TextProps>;
  /** Defaults to the price's text props. */
  originalPriceTextProps?: Partial<TextProps>;
};

type Props = Look & Omit<ComponentProps<typeof Priced>, 'children'>;

/**
 * A product's price for this shopper, with the regular or previous price struck through. Some products show no price.
 */
export const ShopifyPrice = ({ product, variantId, ...look }: Props) => (
  <Priced product={product} variantId={variantId}>
    {(price) => price && <Amounts {...look} {...price} />}
  </Priced>
);

export function Amounts({
  priceTextProps = look,
  originalPriceTextProps = priceTextProps,
  reference,
  shown,
}: Look & Price) {
  const { textPrimary, textSecondary } = usePalette();
  return (
    <View style={styles.row}>
      <Text color={textPrimary} {...priceTextProps}>
        {shown}
      </Text>
      {reference && (
        <Text
          color={textSecondary}
          {...originalPriceTextProps}
          style={[originalPriceTextProps.style, styles.struck]}
        >
          {reference}
        </Text>
      )}
    </View>
  );
}

const look = { letterSpacing: 0.5, lineHeight: 15, type: 'proxima-xs' } as const;

const styles = StyleSheet.create({
  row: { columnGap: 4, flexDirection: 'row', flexWrap: 'wrap' },
  struck: { textDecorationLine: 'line-through' },
});
