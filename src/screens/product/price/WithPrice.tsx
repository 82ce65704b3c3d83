import type { CurrencyValue } from '@framework/storefront-api/prices';
import type { ReactNode } from 'react';
import { checkCustomerDiscountStatus } from '@/backend/loyalty/discounts/checkCustomerDiscountStatus';
import { checkProductDiscountStatus } from '@/backend/loyalty/discounts/checkProductDiscountStatus';
import { useCustomerDiscountFeature, useCustomerMetafieldsQuery } from '@/backend/loyalty/discounts/queries';
import { useTierInfo } from '@/backend/loyalty/tiers/useTierInfo';
import { getAvailableVariants, sortPrices } from '@/commerce/products/priceRange';
import { useStoreFlag } from '@/core/store/flags';
import { getPrice } from '@/core/utilities/money';
import type { CorlaProduct, Variant } from '@/records/shop/CorlaProduct';
import { showsPrice } from '@/screens/product/PDP/showsPrice';
import { formatPriceRange, type PriceRange } from './formatPriceRange';

type Size = Pick<Variant, 'available' | 'originalPrice' | 'price'>;

/** Returns a function that computes this member's price of a size. It returns undefined if there is no discount. */
function useMemberPrice(metafields: CorlaProduct['metafields']) {
  const remoteConfig = useStoreFlag('remoteConfig');
  const { data: customerMetafields } = useCustomerMetafieldsQuery();
  const { customerSpecialPrograms, customerTiers } = useTierInfo();
  const specialFeatures = { DISCOUNT: useCustomerDiscountFeature() };
  const customer = checkCustomerDiscountStatus({ customerMetafields, remoteConfig, specialFeatures });
  return ({ originalPrice, price }: Size): CurrencyValue | undefined => {
    if (!customer.isEnabled) return undefined;
    const params = { customerSpecialPrograms, customerTiers, product: { metafields, originalPrice, price } };
    return checkProductDiscountStatus(params).discountedPrice;
  };
}

export type Price = {
  /** The price for this shopper. */
  current: string;
  /** The regular or previous price, if it is higher. */
  reference?: string;
};

type Render = (price: Price | undefined) => ReactNode;

type Props = {
  product: CorlaProduct;
  /** The selected size. Sizes can have different prices. */
  variantId?: string;
  /** Receives undefined for products whose price isn't shown. */
  children: Render;
};

/** Passes a product's price to its render function. */
export function WithPrice({ children, product, variantId }: Props) {
  const { discounts_enabled } = useStoreFlag('remoteConfig');
  if (!showsPrice(product)) return children(undefined);
  const prices = getPrices(product, variantId);
  // Long lists contain many prices, so only products with a possible member discount subscribe to the customer's data.
  const mayHaveDiscount = discounts_enabled && product.metafields?.product_discounts;
  return mayHaveDiscount ? (
    <WithMemberPrice {...prices}>{children}</WithMemberPrice>
  ) : (
    children(toPrice(prices))
  );
}

type Prices = Pick<CorlaProduct, 'metafields' | 'originalPrice'> & {
  range: PriceRange;
  /** The sizes that the price applies to. If unknown, one for each end of the price range. */
  sizes: readonly Size[];
};

function getPrices(product: CorlaProduct, variantId: string | undefined): Prices {
  const { maxPrice, metafields, minPrice, originalPrice, price, variants = [] } = product;
  const selected = variantId ? variants.find(({ id }) => id === variantId) : undefined;
  if (selected?.price) {
    const { price: variantPrice, originalPrice: previous } = selected;
    return { metafields, originalPrice: previous, range: [variantPrice, variantPrice], sizes: [selected] };
  }
  const range = [minPrice ?? price, maxPrice ?? price] as const;
  const isKnown = variants.some((variant) => variant.price);
  const sizes = isKnown
    ? getAvailableVariants(variants)
    : range.map((end) => ({ originalPrice, price: end }));
  return { metafields, originalPrice, range, sizes };
}

function toPrice({ originalPrice, range }: Prices, memberRange?: PriceRange): Price | undefined {
  const current = formatPriceRange(memberRange ?? range);
  const reference = memberRange ? formatPriceRange(range) : getPrice(originalPrice);
  return current ? { reference: reference === current ? undefined : reference, current } : undefined;
}

/** Returns one size per price, since jeans have hundreds of sizes, and computing every discount would be slow. */
const uniqueByPrice = (sizes: readonly Size[]): Size[] => [
  ...new Map(sizes.map((size) => [`${size.price?.value} ${size.originalPrice?.value}`, size])).values(),
];

function WithMemberPrice({ children, ...prices }: Prices & { children: Render }) {
  const getMemberPrice = useMemberPrice(prices.metafields);
  const sizes = uniqueByPrice(prices.sizes);
  // A size on sale gets no further discount, so a member may pay more for it than for the others.
  const discountedPrices = sizes.map(getMemberPrice);
  const memberPrices = sortPrices(
    sizes.map(({ price }, index) => ({ price: discountedPrices[index] ?? price })),
  );
  return children(
    toPrice(prices, discountedPrices.some(Boolean) ? [memberPrices[0], memberPrices.at(-1)] : undefined),
  );
}
