import type { VariantFragment } from '@framework/storefront-api/fragments.generated';
import { toSwatch, variantsByValue } from '@framework/storefront-api/optionValues';
import type { CommerceOption, CommerceOptionValue } from './CommerceProduct';

/** The variants of listed products are read without their images. */
type OptionVariant = Pick<VariantFragment, 'selectedOptions'> & Partial<Pick<VariantFragment, 'swatch3x'>>;

/** Makes the values of an option. Each takes its image from the first variant that has the value. */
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
