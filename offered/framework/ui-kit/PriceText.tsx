import type { CurrencyValue } from '@framework/storefront-api/prices';
import { Text } from '@platform/media/text';
import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import { tryFormat } from './tryFormat';

export type PriceProps = {
  price?: CurrencyValue;
  /** The price before a reduction. If it is higher than the price, it is shown beside it with a strikethrough. */
  originalPrice?: CurrencyValue;
  originalPriceFirst?: boolean;
  priceStyle?: StyleProp<TextStyle>;
  /** Added to `priceStyle` if the price is reduced. */
  salePriceStyle?: StyleProp<TextStyle>;
  originalPriceStyle?: StyleProp<TextStyle>;
};

type Format = (amount: CurrencyValue) => string;

/** Renders the price, and the price before its reduction, as one text that wraps like a paragraph. */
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
  const priceText = tryFormat(() => format(price));
  if (!priceText) return null;
  const originalText =
    originalPrice && tryFormat(() => (originalPrice.value.gt(price.value) ? format(originalPrice) : ''));

  const current = <Text style={[priceStyle, Boolean(originalText) && salePriceStyle]}>{priceText}</Text>;
  if (!originalText) return <Text>{current}</Text>;
  const previous = <Text style={[styles.struck, originalPriceStyle]}>{originalText}</Text>;
  return (
    <Text>
      {originalPriceFirst ? previous : current} {originalPriceFirst ? current : previous}
    </Text>
  );
}

const styles = StyleSheet.create({ struck: { textDecorationLine: 'line-through' } });
