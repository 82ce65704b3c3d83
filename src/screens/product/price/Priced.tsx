import type { CurrencyValue } from '@framework/storefront-api/prices';
import type { ReactNode } from 'react';
import { checkCustomerDiscountStatus } from '@/backend/loyalty/discounts/checkCustomerDiscountStatus';
import { checkProductDiscountStatus } from '@/backend/loyalty/discounts/checkProductDiscountStatus';
import { useCustomerDiscountFeature, useCustomerMetafieldsQuery } from '@/backend/loyalty/discounts/queries';
import { useTierInfo } from '@/backend/loyalty/tiers/useTierInfo';
import { useStoreFlag } from '@/core/store/flags';
import { getPrice } from '@/core/utilities/money';
import { i18n } from '@/i18n/i18n';
import type { CorlaProduct } from '@/records/shop/CorlaProduct';
import { hasPrice } from '@/screens/product/PDP/hasPrice';

/** Gives a function that turns a product's price into this member's. Undefined if the member has no discount on it. */
function useMemberPrice(product: Pick<CorlaProduct, 'metafields' | 'originalPrice'>) {
  const remoteConfig = useStoreFlag('remoteConfig');
  const { data: customerMetafields } = useCustomerMetafieldsQuery();
  const { customerSpecialPrograms, customerTiers } = useTierInfo();
  const specialFeatures = { DISCOUNT: useCustomerDiscountFeature() };
  const customer = checkCustomerDiscountStatus({ customerMetafields, remoteConfig, specialFeatures });
  return (price: CurrencyValue | undefined): CurrencyValue | undefined => {
    if (!customer.isEnabled) return undefined;
    const facts = { customerSpecialPrograms, customerTiers, product: { ...product, price } };
    return checkProductDiscountStatus(facts).discountedPrice;
  };
}

export type Price = {
  /** The price for this shopper. */
  shown: string;
  /** The usual or former price, if it is higher. */
  reference?: string;
};

type Draw = (price: Price | undefined) => ReactNode;

type Props = {
  product: CorlaProduct;
  /** The size in question: sizes may cost different amounts. */
  variantId?: string;
  /** Gets nothing where the price is not told. */
  children: Draw;
};

/** Draws something with a product's price. */
export function Priced({ children, product, variantId }: Props) {
  const { discounts_enabled } = useStoreFlag('remoteConfig');
  if (!hasPrice(product)) return children(undefined);
  const prices = getPrices(product, variantId);
  // Long lists are full of prices: only one that may be lowered asks who the shopper is.
  const mayBeLowered = discounts_enabled && product.metafields?.product_discounts;
  return mayBeLowered ? <MemberPriced {...prices}>{children}</MemberPriced> : children(toPrice(prices));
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

function rangeToText([lowest, highest]: Range): string | undefined {
  const text = getPrice(highest);
  if (!text || !lowest || highest?.value.eq(lowest.value)) return text;
  return `${i18n.currency(lowest)}–${text}`;
}

function toPrice({ originalPrice, range }: Prices, memberRange?: Range): Price | undefined {
  const shown = rangeToText(memberRange ?? range);
  const reference = memberRange ? rangeToText(range) : getPrice(originalPrice);
  return shown ? { reference: reference === shown ? undefined : reference, shown } : undefined;
}

function MemberPriced({ children, ...prices }: Prices & { children: Draw }) {
  const getMemberPrice = useMemberPrice(prices);
  const [lowest, highest] = prices.range.map(getMemberPrice);
  return children(toPrice(prices, lowest && highest && [lowest, highest]));
}
