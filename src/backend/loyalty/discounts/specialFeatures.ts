import type { SpecialFeature } from '@/backend/records/records.generated';
import { arrayToKeyRecord } from '@/core/utilities/records';

/** What the back-end lets some customers do, such as buying at a discount, as the query cache holds it. */

export const SPECIAL_FEATURES_KEY = ['vosk', 'special-features'];

export type SpecialFeatures = {
  specialFeatures?: { specialFeatures?: readonly SpecialFeature[] | null } | null;
};

/** Empty for those who get no discounts. */
export const getDiscountFeature = (answer?: SpecialFeatures | null): Partial<SpecialFeature> =>
  arrayToKeyRecord(answer?.specialFeatures?.specialFeatures, ({ feature }) => feature).DISCOUNT ?? {};
