import { arrayToKeyRecord } from '@/core/utilities/records';
import type { SpecialFeature } from '@/records/loyalty/records.generated';

/* The special features that the back-end grants to some customers, such as buying at a discount. */

type SpecialFeatures = {
  specialFeatures?: { specialFeatures?: readonly SpecialFeature[] | null } | null;
};

/** Returns a customer's special feature; empty if they don't have it. */
export const getSpecialFeature = (
  response: SpecialFeatures | null | undefined,
  name: 'BUDDY' | 'DISCOUNT',
): Partial<SpecialFeature> =>
  arrayToKeyRecord(response?.specialFeatures?.specialFeatures, ({ feature }) => feature)[name] ?? {};

export const getDiscountFeature = (response?: SpecialFeatures | null): Partial<SpecialFeature> =>
  getSpecialFeature(response, 'DISCOUNT');

/** A customer's access to a special feature: "READ", or "WRITE", which includes it. */
type Scope = string | null | undefined;

/** Returns whether the customer can use the feature, for example buy at a discount. */
export const canWriteFeature = (scope: Scope): boolean => scope === 'WRITE';

export const canReadFeature = (scope: Scope): boolean => scope === 'READ' || canWriteFeature(scope);
