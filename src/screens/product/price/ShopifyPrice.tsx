import type { CurrencyValue } from '@framework/storefront-api/prices';
import { View } from 'react-native';
import { Text, type TextProps } from '@/components/ui/Text/Text';
import { usePalette } from '@/components/ui/Text/usePalette';
import { useStoreFlag } from '@/core/store/flags';
import { getPrice } from '@/core/utilities/money';
import type { CorlaProduct } from '@/records/shop/CorlaProduct';
import { createStyles, useStyles } from '@/theme/styles';
import { useMemberPrice } from './useMemberPrice';

type TextLook = Partial<TextProps>;

type Props = {
  product: CorlaProduct;
  /** The size in question: sizes may cost different amounts. */
  variantId?: string;
  priceTextProps?: TextLook;
  /** Like the price's unless said. */
  originalPriceTextProps?: TextLook;
};

/** What a product costs this shopper, and what it costs others or cost before. */
export function ShopifyPrice({ product, variantId, ...look }: Props) {
  const { discounts_enabled } = useStoreFlag('remoteConfig');
  // Long lists are full of prices: only one that may be lowered asks who the shopper is.
  const mayBeLowered = discounts_enabled && product.metafields?.product_discounts;
  const Price = mayBeLowered ? MemberPrice : Amounts;
  return <Price {...look} product={priceAs(product, variantId)} />;
}

function priceAs(product: CorlaProduct, variantId: string | undefined): CorlaProduct {
  const variant = variantId ? product.variants?.find(({ id }) => id === variantId) : undefined;
  if (!variant?.price) return product;
  return { ...product, price: variant.price, originalPrice: variant.originalPrice };
}

type AmountProps = Omit<Props, 'variantId'>;

const MemberPrice = (props: AmountProps) => (
  <Amounts {...props} memberPrice={useMemberPrice(props.product)} />
);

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
}: AmountProps & { memberPrice?: CurrencyValue }) {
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
