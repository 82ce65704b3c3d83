import { arrayToKeyRecord } from '@/core/utilities/records';
import type { SpecialFeature } from '@/records/loyalty/records.generated';
import { keyOf } from '@/state/query/typedKey';

/** What the back-end lets some customers do, such as buying at a discount, as the query cache holds it. */

export type SpecialFeatures = {
  specialFeatures?: { specialFeatures?: readonly SpecialFeature[] | null } | null;
};

export const SPECIAL_FEATURES_KEY = keyOf<SpecialFeatures>('vosk', 'special-features');

/** Empty for those who don't have it. */
export const getSpecialFeature = (
  answer: SpecialFeatures | null | undefined,
  name: 'BUDDY' | 'DISCOUNT',
): Partial<SpecialFeature> =>
  arrayToKeyRecord(answer?.specialFeatures?.specialFeatures, ({ feature }) => feature)[name] ?? {};

export const getDiscountFeature = (answer?: SpecialFeatures | null): Partial<SpecialFeature> =>
  getSpecialFeature(answer, 'DISCOUNT');
