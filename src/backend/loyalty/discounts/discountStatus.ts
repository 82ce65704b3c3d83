import type { CurrencyValue } from '@framework/storefront-api/prices';
import { g } from '@/core/guards/g';
import { parseJSON } from '@/core/guards/validate';
import type { RemoteConfigRecord } from '@/core/store/remoteConfigRecord';
import type { CorlaProduct } from '@/records/shop/CorlaProduct';
import { canWriteFeature } from './specialFeatures';

type Customer = {
  /** Undefined until the metafields have loaded. */
  customerMetafields?: readonly { key: string; value?: string | null }[] | null;
  remoteConfig?: Pick<RemoteConfigRecord, 'discounts_enabled'>;
  /** The special features by name. */
  specialFeatures: Readonly<Record<string, { scope?: string | null }>>;
};

/** Returns whether the customer gets discounts at all. `checkProductDiscountStatus` then decides for each product. */
export function checkCustomerDiscountStatus({ customerMetafields, remoteConfig, specialFeatures }: Customer) {
  if (!customerMetafields || !remoteConfig?.discounts_enabled) return { isEnabled: false };
  if (!canWriteFeature(specialFeatures.DISCOUNT?.scope)) return { isEnabled: false };
  const disabled = customerMetafields.find(({ key }) => key === 'customer_discount_disabled');
  return { isEnabled: !parseJSON(disabled?.value, g.boolean(), { ignoreError: true }) };
}

type Handles = readonly (string | null | undefined)[] | null;

type PricedProduct = {
  customerSpecialPrograms?: Handles;
  customerTiers?: Handles;
  product: Pick<CorlaProduct, 'metafields' | 'originalPrice' | 'price'>;
};

type DiscountStatus = { isEnabled: boolean; discountedPrice?: CurrencyValue };

/** One malformed discount invalidates the whole list, so that a price never depends on the valid part of it. */
const isDiscountList = g.array(
  g.object({
    handle: g.string(),
    message: g.string(),
    value: g.object({ percentage: g.object({ value: g.number() }) }),
  }),
);

/** Returns the highest discount of the customer's tiers and special programs, at most 100 percent. */
function getBestPercentage(discounts: string | undefined, handles: readonly string[]): number {
  const list = parseJSON(discounts, isDiscountList, { ignoreError: true }) ?? [];
  const percentages = new Map(list.map(({ handle, value }) => [handle, value.percentage.value]));
  const best = Math.max(0, ...handles.map((handle) => percentages.get(handle) ?? 0));
  return Math.min(best, 100);
}

/** Returns the price of a product for a member. */
export function checkProductDiscountStatus({
  customerSpecialPrograms,
  customerTiers,
  product: { metafields, originalPrice, price },
}: PricedProduct): DiscountStatus {
  const isOnSale = originalPrice?.value.gt(0);
  const isExcluded = parseJSON(metafields?.product_discount_disabled, g.boolean(), { ignoreError: true });
  if (!price || isOnSale || isExcluded) return { isEnabled: false };
  const handles = [...(customerTiers ?? []), ...(customerSpecialPrograms ?? [])].filter(
    (handle) => handle != null,
  );
  const percentage = getBestPercentage(metafields?.product_discounts, handles);
  if (percentage === 0) return { isEnabled: false };
  const value = price.value.times((100 - percentage) / 100);
  return { isEnabled: true, discountedPrice: { currencyCode: price.currencyCode, value } };
}
