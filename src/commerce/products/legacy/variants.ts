import type { LegacyVariant } from '@framework/commerce-datasource/records/LegacyProduct';
import { applyIfValid } from '@/core/utilities/applyIfValid';
import type { Variant } from '@/records/shop/CorlaProduct';
import { metafieldFragmentsToMetafieldNode } from '../parseMetafields';
import { optionValuesLegacyToOptionValues, optionValuesToOptionValuesLegacy } from './optionValues';

export const variantLegacyToVariant = ({ metafields, optionValues, ...rest }: LegacyVariant): Variant => ({
  ...rest,
  metafields: applyIfValid(metafields, metafieldFragmentsToMetafieldNode),
  optionValues: optionValuesLegacyToOptionValues(optionValues),
});

/** Converts the option values, and copies all other fields. */
export const variantToLegacy = (variant: Variant) => ({
  ...variant,
  optionValues: optionValuesToOptionValuesLegacy(variant.optionValues),
});

/** Like `variantToLegacy`, but omits the metafields, since legacy variants have them in another format. */
export function variantToVariantLegacy(variant: Variant): LegacyVariant {
  const { metafields: _metafields, title = '', ...legacy } = variantToLegacy(variant);
  return { ...legacy, title };
}
