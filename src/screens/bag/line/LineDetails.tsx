import { PriceText } from '@framework/ui-kit/PriceText';
import { View } from 'react-native';
import { useSelector } from 'react-redux';
import { Divider } from '@/components/ui/Divider';
import { Text } from '@/components/ui/Text/Text';
import { i18n, keys } from '@/i18n/i18n';
import type { CorlaCartItem } from '@/records/shop/CorlaCart';
import { getBagPoints, LoyaltyPoints } from '@/screens/product/LoyaltyPoints';
import { getCartItems } from '@/state/selectors/cart';
import type { RootState } from '@/state/store';
import { fonts } from '@/theme/fonts';
import { createStyles, useStyles } from '@/theme/styles';
import { getLineOptions, getLinePrices, getLineTitle } from './describeLine';

/** The title and options of a line, with price and points for the given quantity. */
export function LineDetails({ item, quantity }: { item: CorlaCartItem; quantity: number }) {
  const { styles } = useStyles(stylesFactory);
  const { color, newTitle } = getLineTitle(item);
  // Without the points of every line, the bag has no total, and no line shows its own.
  const hasBagPoints = useSelector((state: RootState) => getBagPoints(getCartItems(state)) !== undefined);
  return (
    <View style={styles.details}>
      <Text fontWeight="700" type="georgia-sm">
        {newTitle}
      </Text>
      <PriceText
        {...getLinePrices(item, quantity)}
        format={(amount) => i18n.currency(amount)}
        originalPriceStyle={[styles.price, styles.originalPrice]}
        priceStyle={styles.price}
      />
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

const stylesFactory = createStyles(({ textPrimary, textSecondary }) => ({
  details: { rowGap: 8 },
  price: {
    color: textPrimary,
    fontFamily: fonts.secondary,
    fontSize: 12,
    letterSpacing: 0.5,
    lineHeight: 15,
  },
  originalPrice: { color: textSecondary },
}));
