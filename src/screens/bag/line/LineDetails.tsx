import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { Divider } from '@/components/ui/Divider';
import { Text } from '@/components/ui/Text/Text';
import { i18n, keys } from '@/i18n/i18n';
import type { CorlaCartItem } from '@/records/shop/CorlaCart';
import { getBagPoints, LoyaltyPoints } from '@/screens/product/LoyaltyPoints';
import { PriceText } from '@/screens/product/ProductPrice';
import { getCartItems } from '@/state/selectors/cart';
import type { RootState } from '@/state/store';
import { getLineOptions, getLinePrices, getLineTitle } from './describeLine';

/** The title and options of a line, with price and points for the given quantity. */
export function LineDetails({ item, quantity }: { item: CorlaCartItem; quantity: number }) {
  const { color, newTitle } = getLineTitle(item);
  const { originalPrice, price } = getLinePrices(item, quantity);
  // Without the points of every line, the bag has no total, and no line shows its own.
  const hasBagPoints = useSelector((state: RootState) => getBagPoints(getCartItems(state)) !== undefined);
  return (
    <View style={styles.details}>
      <Text fontWeight="700" type="georgia-sm">
        {newTitle}
      </Text>
      {price && (
        <PriceText
          current={i18n.currency(price)}
          priceTextProps={PRICE_TEXT_PROPS}
          reference={originalPrice && i18n.currency(originalPrice)}
        />
      )}
      {hasBagPoints && (
        <LoyaltyPoints product={{ variants: item.variant && [item.variant] }} quantity={quantity} />
      )}
      <Divider />
      {color !== '' && <Text type="proxima-regular-xs">{`${i18n.string(keys.cart.color)}: ${color}`}</Text>}
      {getLineOptions(item).map((text) => (
        <Text key={text} type="proxima-regular-xs">
          {text}
        </Text>
      ))}
    </View>
  );
}

const PRICE_TEXT_PROPS = { letterSpacing: 0.5, textTransform: 'none', type: 'proxima-xs' } as const;

const styles = StyleSheet.create({ details: { rowGap: 8 } });
