import type { CurrencyValue } from '@framework/storefront-api/prices';
import { View } from 'react-native';
import type { CorlaProduct } from '@/commerce/records/CorlaProduct';
import { Text, type TextProps } from '@/components/ui/Text/Text';
import { usePalette } from '@/components/ui/Text/usePalette';
import { useStoreFlag } from '@/core/store/flags';
import { getPrice } from '@/core/utilities/money';
import { createStyles, useStyles } from '@/theme/styles';
import { useMemberPrice } from './useMemberPrice';

type TextLook = Partial<TextProps>;

type Props = {
  product: CorlaProduct;
  priceTextProps?: TextLook;
  /** Like the price's unless said. */
  originalPriceTextProps?: TextLook;
};

/** What a product costs this shopper, and what it costs others or cost before. */
export function ShopifyPrice(props: Props) {
  const { discounts_enabled } = useStoreFlag('remoteConfig');
  // Long lists are full of prices: only one that may be lowered asks who the shopper is.
  const mayBeLowered = discounts_enabled && props.product.metafields?.product_discounts;
  return mayBeLowered ? <MemberPrice {...props} /> : <Amounts {...props} />;
}

const MemberPrice = (props: Props) => <Amounts {...props} memberPrice={useMemberPrice(props.product)} />;

/** Where its sizes cost different amounts, a product of a list has no one price. */
function getRange({ maxPrice, minPrice }: CorlaProduct): string | undefined {
  const [lowest, highest] = [getPrice(minPrice), getPrice(maxPrice)];
  return lowest && highest && `${lowest}–${highest}`;
}

function Amounts({
  product,
  memberPrice,
  priceTextProps,
  originalPriceTextProps = priceTextProps,
}: Props & { memberPrice?: CurrencyValue }) {
  const { styles } = useStyles(stylesFactory);
  const { textPrimary, textSecondary } = usePalette();
  const { originalPrice, price } = product;
  const shown = price ? getPrice(memberPrice ?? price) : getRange(product);
  const reference = getPrice(memberPrice ? price : originalPrice);
  if (!shown) return null;
  return (
    <View style={styles.row}>
      <Text color={textPrimary} {...(priceTextProps ?? look)}>
        {shown}
      </Text>
      {reference && reference !== shown && (
        <Text
          color={textSecondary}
          {...(originalPriceTextProps ?? look)}
          style={[originalPriceTextProps?.style, styles.struck]}
        >
          {reference}
        </Text>
      )}
    </View>
  );
}

const look = { letterSpacing: 0.5, lineHeight: 15, type: 'proxima-xs' } as const;

const stylesFactory = createStyles({
  row: { columnGap: 4, flexDirection: 'row', flexWrap: 'wrap' },
  struck: { textDecorationLine: 'line-through' },
});
