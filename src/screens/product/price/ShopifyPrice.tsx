import type { CurrencyValue } from '@framework/storefront-api/prices';
import { View } from 'react-native';
import { Text, type TextProps } from '@/components/ui/Text/Text';
import { usePalette } from '@/components/ui/Text/usePalette';
import { useStoreFlag } from '@/core/store/flags';
import { getPrice } from '@/core/utilities/money';
import { i18n } from '@/i18n/i18n';
import type { CorlaProduct } from '@/records/shop/CorlaProduct';
import { hasPrice } from '@/screens/product/PDP/hasPrice';
import { createStyles, useStyles } from '@/theme/styles';
import { useMemberPrice } from './useMemberPrice';

type TextLook = Partial<TextProps>;

type Props = {
  product: CorlaProduct;
  /** The size to show the price of, since sizes may cost different amounts. */
  variantId?: string;
  priceTextProps?: TextLook;
  /** Without it, the same as `priceTextProps`. */
  originalPriceTextProps?: TextLook;
};

/** A product's price for this shopper, and the usual or former price struck through. Some products show no price. */
export function ShopifyPrice({ product, variantId, ...look }: Props) {
  const { discounts_enabled } = useStoreFlag('remoteConfig');
  if (!hasPrice(product)) return null;
  // Only a price that may be lowered reads the member's record, since long lists are full of prices.
  const mayBeLowered = discounts_enabled && product.metafields?.product_discounts;
  const Price = mayBeLowered ? MemberPrice : Amounts;
  return <Price {...look} {...getPrices(product, variantId)} />;
}

/** The lowest and the highest amount: sizes may cost different ones. */
type Range = readonly [lowest?: CurrencyValue, highest?: CurrencyValue];

type Prices = Pick<CorlaProduct, 'metafields' | 'originalPrice'> & { range: Range };

function getPrices(product: CorlaProduct, variantId: string | undefined): Prices {
  const { maxPrice, metafields, minPrice, originalPrice, price, variants } = product;
  const variant = variantId ? variants?.find(({ id }) => id === variantId) : undefined;
  if (!variant?.price) return { metafields, originalPrice, range: [minPrice ?? price, maxPrice ?? price] };
  return { metafields, originalPrice: variant.originalPrice, range: [variant.price, variant.price] };
}

type AmountProps = Omit<Props, 'product' | 'variantId'> & Prices;

function rangeToText([lowest, highest]: Range): string | undefined {
  const text = getPrice(highest);
  if (!text || !lowest || highest?.value.eq(lowest.value)) return text;
  return `${i18n.currency(lowest)}–${text}`;
}

function MemberPrice(props: AmountProps) {
  const getMemberPrice = useMemberPrice(props);
  const [lowest, highest] = props.range.map(getMemberPrice);
  return <Amounts {...props} memberRange={lowest && highest && [lowest, highest]} />;
}

function Amounts({
  range,
  originalPrice,
  memberRange,
  priceTextProps,
  originalPriceTextProps = priceTextProps,
}: AmountProps & { memberRange?: Range }) {
  const { styles } = useStyles(stylesFactory);
  const { textPrimary, textSecondary } = usePalette();
  const shown = rangeToText(memberRange ?? range);
  const reference = memberRange ? rangeToText(range) : getPrice(originalPrice);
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
