import { g } from '@/core/guards/g';
import { parseJSON } from '@/core/guards/validate';
import type { RemoteConfigRecord } from '@/core/store/remoteConfigRecord';
import { canWriteFeature } from './scopes';

type Facts = {
  /** Absent until they have been read. */
  customerMetafields?: readonly { key: string; value?: string | null }[] | null;
  remoteConfig?: Pick<RemoteConfigRecord, 'discounts_enabled'>;
  /** By the feature's name. */
  specialFeatures: Readonly<Record<string, { scope?: string | null }>>;
};

/** Whether this customer gets discounts at all; which products have one is asked after that. */
export function checkCustomerDiscountStatus({ customerMetafields, remoteConfig, specialFeatures }: Facts) {
  if (!customerMetafields || !remoteConfig?.discounts_enabled) return { isEnabled: false };
  if (!canWriteFeature(specialFeatures.DISCOUNT?.scope)) return { isEnabled: false };
  const disabled = customerMetafields.find(({ key }) => key === 'customer_discount_disabled');
  return { isEnabled: !parseJSON(disabled?.value, g.boolean(), { ignoreError: true }) };
}
