import { g } from '@/core/guards/g';
import { parseJSON } from '@/core/guards/validate';
import type { RemoteConfigRecord } from '@/core/store/remoteConfigRecord';
import { canWriteFeature } from './scopes';

type Input = {
  /** Undefined until the metafields have loaded. */
  customerMetafields?: readonly { key: string; value?: string | null }[] | null;
  remoteConfig?: Pick<RemoteConfigRecord, 'discounts_enabled'>;
  /** The special features by name. */
  specialFeatures: Readonly<Record<string, { scope?: string | null }>>;
};

/** Returns whether the customer gets discounts at all. `checkProductDiscountStatus` then decides for each product. */
export function checkCustomerDiscountStatus({ customerMetafields, remoteConfig, specialFeatures }: Input) {
  if (!customerMetafields || !remoteConfig?.discounts_enabled) return { isEnabled: false };
  if (!canWriteFeature(specialFeatures.DISCOUNT?.scope)) return { isEnabled: false };
  const disabled = customerMetafields.find(({ key }) => key === 'customer_discount_disabled');
  return { isEnabled: !parseJSON(disabled?.value, g.boolean(), { ignoreError: true }) };
}
