import { arrayToKeyRecord } from '@/core/utilities/records';
import type { SpecialFeature } from '@/records/loyalty/records.generated';
import { keyOf } from '@/state/query/typedKey';

/** The special features that the back-end gives to some customers, such as buying at a discount. */

export type SpecialFeatures = {
  specialFeatures?: { specialFeatures?: readonly SpecialFeature[] | null } | null;
};

export const SPECIAL_FEATURES_KEY = keyOf<SpecialFeatures>('vosk', 'special-features');

/** A customer's special feature; empty if they don't have it. */
export const getSpecialFeature = (
  answer: SpecialFeatures | null | undefined,
  name: 'BUDDY' | 'DISCOUNT',
): Partial<SpecialFeature> =>
  arrayToKeyRecord(answer?.specialFeatures?.specialFeatures, ({ feature }) => feature)[name] ?? {};

export const getDiscountFeature = (answer?: SpecialFeatures | null): Partial<SpecialFeature> =>
  getSpecialFeature(answer, 'DISCOUNT');
