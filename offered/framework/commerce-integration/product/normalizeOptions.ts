import type { CommerceOption, CommerceOptionValue } from '@framework/shop-records/CommerceProduct';
import type { VariantFragment } from '@framework/storefront-api/fragments.generated';
import { toSwatch, variantsByValue } from '@offered/framework/storefront-api/optionValues';

/** Variants of listed products are loaded without images. */
type OptionVariant = Pick<VariantFragment, 'selectedOptions'> & Partial<Pick<VariantFragment, 'swatch3x'>>;

/** Converts the values of an option. Each gets its image from the first variant with that value. */
export function normalizeOptionValues(
  { name, values }: { name: string; values: readonly string[] },
  variants: readonly OptionVariant[],
): CommerceOptionValue[] {
  const byValue = variantsByValue(name, variants);
  return values.map((value) => ({ label: value, value, swatch: toSwatch(byValue.get(value)?.swatch3x) }));
}

export const normalizeOptions = (
  options: readonly { name: string; values: readonly string[] }[],
  variants: readonly OptionVariant[],
): CommerceOption[] =>
  options.map((option) => ({
    id: option.name,
    label: option.name,
    values: normalizeOptionValues(option, variants),
  }));
