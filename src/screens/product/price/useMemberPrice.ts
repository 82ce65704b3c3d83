import type { CurrencyValue } from '@framework/storefront-api/prices';
import { checkCustomerDiscountStatus } from '@/backend/loyalty/discounts/checkCustomerDiscountStatus';
import { checkProductDiscountStatus } from '@/backend/loyalty/discounts/checkProductDiscountStatus';
import { useCustomerDiscountFeature, useCustomerMetafieldsQuery } from '@/backend/loyalty/discounts/queries';
import { useTierInfo } from '@/backend/loyalty/tiers/useTierInfo';
import { useStoreFlag } from '@/core/store/flags';
import type { CorlaProduct } from '@/records/shop/CorlaProduct';

/** Tells what this customer pays as a member in place of a product's price; nothing when that is the same. */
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
