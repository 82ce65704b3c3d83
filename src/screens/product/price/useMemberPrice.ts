import { checkCustomerDiscountStatus } from '@/backend/loyalty/discounts/checkCustomerDiscountStatus';
import { checkProductDiscountStatus } from '@/backend/loyalty/discounts/checkProductDiscountStatus';
import { useCustomerDiscountFeature, useCustomerMetafieldsQuery } from '@/backend/loyalty/discounts/queries';
import { useTierInfo } from '@/backend/loyalty/tiers/useTierInfo';
import { useStoreFlag } from '@/core/store/flags';
import type { CorlaProduct } from '@/records/shop/CorlaProduct';

/** What this customer pays for a product as a member; nothing when that is its price. */
export function useMemberPrice(product: CorlaProduct) {
  const remoteConfig = useStoreFlag('remoteConfig');
  const { data: customerMetafields } = useCustomerMetafieldsQuery();
  const { customerSpecialPrograms, customerTiers } = useTierInfo();
  const specialFeatures = { DISCOUNT: useCustomerDiscountFeature() };
  const customer = checkCustomerDiscountStatus({ customerMetafields, remoteConfig, specialFeatures });
  if (!customer.isEnabled) return undefined;
  return checkProductDiscountStatus({ customerSpecialPrograms, customerTiers, product }).discountedPrice;
}
