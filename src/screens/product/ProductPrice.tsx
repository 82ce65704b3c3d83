import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import {
  checkCustomerDiscountStatus,
  checkProductDiscountStatus,
} from '@/backend/loyalty/discounts/discountStatus';
import { useCustomerDiscountFeature, useCustomerMetafieldsQuery } from '@/backend/loyalty/discounts/queries';
import { useTierInfo } from '@/backend/loyalty/tiers/useTierInfo';
import { getAvailableVariants, showsPrice, sortPrices } from '@/commerce/products/priceRange';
import { Text, type TextProps } from '@/components/ui/Text/Text';
import { useStoreFlag } from '@/core/store/flags';
import { formatPrice, formatPriceRange } from '@/core/utilities/money';
import type { CorlaProduct } from '@/records/shop/CorlaProduct';
import { usePalette } from '@/theme/styles';

type Props = {
  product: CorlaProduct;
  /** The selected size. Sizes can have different prices. */
  variantId?: string;
};

type TextStyleProps = { priceTextProps?: Partial<TextProps> };

/**
 * A product's price for this shopper, with the regular or previous price struck through. Some products show no price.
 */
export const ProductPrice = ({ priceTextProps, ...props }: Props & TextStyleProps) => (
  <WithPrice {...props}>
    {(price) => price && <PriceText {...price} priceTextProps={priceTextProps} />}
  </WithPrice>
);

type Price = {
  /** The price for this shopper. */
  current: string;
  /** The regular or previous price, if it is higher. */
  reference?: string;
};

export function PriceText({ current, priceTextProps = defaultTextProps, reference }: Price & TextStyleProps) {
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

/** The prices of a product, or of one size. */
type Prices = Pick<CorlaProduct, 'maxPrice' | 'minPrice' | 'originalPrice' | 'price'>;

const formatRange = ({ price, minPrice = price, maxPrice = price }: Prices) =>
  formatPriceRange(minPrice, maxPrice);

const toPrice = (current: string | undefined, reference: string | undefined): Price | undefined =>
  current ? { current, reference: reference === current ? undefined : reference } : undefined;

/** Receives undefined for products whose price isn't shown. */
type Render = { children: (price: Price | undefined) => ReactNode };

/** Passes a product's price to its render function. */
export function WithPrice({ children, product, variantId }: Props & Render) {
  const { discounts_enabled } = useStoreFlag('remoteConfig');
  if (!showsPrice(product)) return children(undefined);
  const size = product.variants?.find(({ id, price }) => id === variantId && price);
  // Long lists contain many prices, so only products with a possible member discount subscribe to the customer's data.
  if (discounts_enabled && product.metafields?.product_discounts) {
    return (
      <WithMemberPrice product={product} size={size}>
        {children}
      </WithMemberPrice>
    );
  }
  const prices = size ?? product;
  return children(toPrice(formatRange(prices), formatPrice(prices.originalPrice)));
}

/**
 * Returns the prices of a product's sizes, each once: jeans have hundreds of sizes, and computing every discount would
 * be slow.
 */
function getSizePrices({ variants = [] }: CorlaProduct): Prices[] {
  const sizes = getAvailableVariants(variants);
  return [
    ...new Map(sizes.map((size) => [`${size.price?.value} ${size.originalPrice?.value}`, size])).values(),
  ];
}

function WithMemberPrice({ children, product, size }: Render & { product: CorlaProduct; size?: Prices }) {
  const remoteConfig = useStoreFlag('remoteConfig');
  const { data: customerMetafields } = useCustomerMetafieldsQuery();
  const { customerSpecialPrograms, customerTiers } = useTierInfo();
  const specialFeatures = { DISCOUNT: useCustomerDiscountFeature() };
  const customer = checkCustomerDiscountStatus({ customerMetafields, remoteConfig, specialFeatures });

  const sizes = size ? [size] : getSizePrices(product);
  const discounts = sizes.map(({ originalPrice, price }) => {
    const item = { metafields: product.metafields, originalPrice, price };
    return checkProductDiscountStatus({ customerSpecialPrograms, customerTiers, product: item });
  });
  const prices = size ?? product;
  if (!customer.isEnabled || !discounts.some(({ isEnabled }) => isEnabled))
    return children(toPrice(formatRange(prices), formatPrice(prices.originalPrice)));
  // A size on sale gets no further discount, so a member may pay more for it than for the others.
  const memberPrices = sortPrices(
    sizes.map(({ price }, index) => ({ price: discounts[index]?.discountedPrice ?? price })),
  );
  return children(toPrice(formatPriceRange(memberPrices[0], memberPrices.at(-1)), formatRange(prices)));
}

const defaultTextProps = { letterSpacing: 0.5, lineHeight: 15, type: 'proxima-xs' } as const;

const styles = StyleSheet.create({
  row: { columnGap: 4, flexDirection: 'row', flexWrap: 'wrap' },
  struck: { textDecorationLine: 'line-through' },
});
