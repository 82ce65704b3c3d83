import type { CurrencyValue } from '@framework/storefront-api/prices';
import type { ReactNode } from 'react';
import { checkCustomerDiscountStatus } from '@/backend/loyalty/discounts/checkCustomerDiscountStatus';
import { checkProductDiscountStatus } from '@/backend/loyalty/discounts/checkProductDiscountStatus';
import { useCustomerDiscountFeature, useCustomerMetafieldsQuery } from '@/backend/loyalty/discounts/queries';
import { useTierInfo } from '@/backend/loyalty/tiers/useTierInfo';
import { sortPrices, takeForSale } from '@/commerce/products/priceRange';
import { useStoreFlag } from '@/core/store/flags';
import { getPrice } from '@/core/utilities/money';
import type { CorlaProduct, Variant } from '@/records/shop/CorlaProduct';
import { hasPrice } from '@/screens/product/PDP/hasPrice';
import { type Range, rangeToText } from './rangeToText';

type Size = Pick<Variant, 'available' | 'originalPrice' | 'price'>;

/** Returns a function that finds this member's price of a size. Undefined if the member has no discount on it. */
function useMemberPrice(metafields: CorlaProduct['metafields']) {
  const remoteConfig = useStoreFlag('remoteConfig');
  const { data: customerMetafields } = useCustomerMetafieldsQuery();
  const { customerSpecialPrograms, customerTiers } = useTierInfo();
  const specialFeatures = { DISCOUNT: useCustomerDiscountFeature() };
  const customer = checkCustomerDiscountStatus({ customerMetafields, remoteConfig, specialFeatures });
  return ({ originalPrice, price }: Size): CurrencyValue | undefined => {
    if (!customer.isEnabled) return undefined;
    const facts = { customerSpecialPrograms, customerTiers, product: { metafields, originalPrice, price } };
    return checkProductDiscountStatus(facts).discountedPrice;
  };
}

export type Price = {
  /** The price for this shopper. */
  shown: string;
  /** The usual or previous price, if it is higher. */
  reference?: string;
};

type Render = (price: Price | undefined) => ReactNode;

type Props = {
  product: CorlaProduct;
  /** The size in question: sizes may cost different amounts. */
  variantId?: string;
  /** Gets nothing where the price is not told. */
  children: Render;
};

/** Renders something with a product's price. */
export function Priced({ children, product, variantId }: Props) {
  const { discounts_enabled } = useStoreFlag('remoteConfig');
  if (!hasPrice(product)) return children(undefined);
  const prices = getPrices(product, variantId);
  // Long lists are full of prices: only one that may be lowered asks who the shopper is.
  const mayBeLowered = discounts_enabled && product.metafields?.product_discounts;
  return mayBeLowered ? <MemberPriced {...prices}>{children}</MemberPriced> : children(toPrice(prices));
}

type Prices = Pick<CorlaProduct, 'metafields' | 'originalPrice'> & {
  range: Range;
  /** The sizes in question. Where they aren't known, the ends of the range stand for them. */
  sizes: readonly Size[];
};

function getPrices(product: CorlaProduct, variantId: string | undefined): Prices {
  const { maxPrice, metafields, minPrice, originalPrice, price, variants = [] } = product;
  const selected = variantId ? variants.find(({ id }) => id === variantId) : undefined;
  if (selected?.price) {
    const { price: own, originalPrice: previous } = selected;
    return { metafields, originalPrice: previous, range: [own, own], sizes: [selected] };
  }
  const range = [minPrice ?? price, maxPrice ?? price] as const;
  const isKnown = variants.some((variant) => variant.price);
  const sizes = isKnown ? takeForSale(variants) : range.map((end) => ({ originalPrice, price: end }));
  return { metafields, originalPrice, range, sizes };
}

function toPrice({ originalPrice, range }: Prices, memberRange?: Range): Price | undefined {
  const shown = rangeToText(memberRange ?? range);
  const reference = memberRange ? rangeToText(range) : getPrice(originalPrice);
  return shown ? { reference: reference === shown ? undefined : reference, shown } : undefined;
}

/** One size for each price: jeans have hundreds of sizes, and finding the discount of all would hold up every tile. */
const takeEachPrice = (sizes: readonly Size[]): Size[] => [
  ...new Map(sizes.map((size) => [`${size.price?.value} ${size.originalPrice?.value}`, size])).values(),
];

function MemberPriced({ children, ...prices }: Prices & { children: Render }) {
  const getMemberPrice = useMemberPrice(prices.metafields);
  const sizes = takeEachPrice(prices.sizes);
  // A size on sale has no further discount, and may cost a member more than the others.
  const lowered = sizes.map(getMemberPrice);
  const paid = sortPrices(sizes.map(({ price }, index) => ({ price: lowered[index] ?? price })));
  return children(toPrice(prices, lowered.some(Boolean) ? [paid[0], paid.at(-1)] : undefined));
}
