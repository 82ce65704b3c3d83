import type { CurrencyValue } from '@framework/storefront-api/prices';
import { checkCustomerDiscountStatus } from '@/backend/loyalty/discounts/checkCustomerDiscountStatus';
import { checkProductDiscountStatus } from '@/backend/loyalty/discounts/checkProductDiscountStatus';
import { useCustomerDiscountFeature, useCustomerMetafieldsQuery } from '@/backend/loyalty/discounts/queries';
import { useTierInfo } from '@/backend/loyalty/tiers/useTierInfo';
import { useStoreFlag } from '@/core/store/flags';
import type { CorlaProduct } from '@/records/shop/CorlaProduct';

/** Gives a function that turns a product's price into this member's. Undefined if the member has no discount on it. */
export function useMemberPrice(product: Pick<CorlaProduct, 'metafields' | 'originalPrice'>) {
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
