import type { CurrencyValue } from '@framework/storefront-api/prices';
import { type StyleProp, StyleSheet, Text, type TextStyle } from 'react-native';
import { writeAmount } from './writeAmount';

export type PriceProps = {
  price?: CurrencyValue;
  /** Struck through beside the price where it is higher. */
  originalPrice?: CurrencyValue;
  originalPriceFirst?: boolean;
  priceStyle?: StyleProp<TextStyle>;
  /** Laid over `priceStyle` on a reduced price. */
  salePriceStyle?: StyleProp<TextStyle>;
  originalPriceStyle?: StyleProp<TextStyle>;
};

type Format = (amount: CurrencyValue) => string;

/** Both in one text, which wraps as one paragraph. */
export function PriceText({
  format,
  price,
  originalPrice,
  originalPriceFirst = false,
  priceStyle,
  salePriceStyle,
  originalPriceStyle,
}: PriceProps & { format: Format }) {
  if (!price?.value) return null;
  const priceText = writeAmount(() => format(price));
  if (!priceText) return null;
  const originalText =
    originalPrice && writeAmount(() => (originalPrice.value.gt(price.value) ? format(originalPrice) : ''));

  const current = <Text style={[priceStyle, Boolean(originalText) && salePriceStyle]}>{priceText}</Text>;
  if (!originalText) return <Text>{current}</Text>;
  const former = <Text style={[styles.struck, originalPriceStyle]}>{originalText}</Text>;
  return (
    <Text>
      {originalPriceFirst ? former : current} {originalPriceFirst ? current : former}
    </Text>
  );
}

const styles = StyleSheet.create({ struck: { textDecorationLine: 'line-through' } });
