import type { CurrencyValue } from '@framework/storefront-api/prices';
import { formatAmount } from '@offered/framework/ui-kit/formatAmount';
import { kitI18n, translationKeys } from '@offered/framework/ui-kit/translation/kitI18n';
import { Text } from '@platform/media/text';
import { type StyleProp, type TextStyle, View, type ViewStyle } from 'react-native';

type Props = {
  itemText?: string;
  productId?: string;
  price?: CurrencyValue;
  totalPrice?: CurrencyValue;
  style?: StyleProp<ViewStyle>;
  detailTextStyle?: StyleProp<TextStyle>;
};

const { totalPrice: totalKey, unitPrice: unitKey } = translationKeys.tarvik.cart.item;

/** The details of a line item in the bag. Missing ones are omitted. */
export function CartItemDetails({ detailTextStyle, itemText, price, productId, style, totalPrice }: Props) {
  const unit = formatAmount(price);
  const total = formatAmount(totalPrice);
  const lines = [itemText, productId && `#${productId}`, unit && `${kitI18n.string(unitKey)}:${unit}`];
  return (
    <View style={style}>
      {lines.filter(Boolean).map((line) => (
        <Text key={line} style={[SPACED, detailTextStyle]}>
          {line}
        </Text>
      ))}
      {total && <Text style={detailTextStyle}>{`${kitI18n.string(totalKey)}:${total}`}</Text>}
    </View>
  );
}

const SPACED = { marginBottom: 5 };
