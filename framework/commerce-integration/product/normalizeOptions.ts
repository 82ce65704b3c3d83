import type { VariantFragment } from '@framework/storefront-api/fragments.generated';
import type { CommerceOption, CommerceOptionValue, OptionSwatch } from './CommerceProduct';

type Swatch = VariantFragment['swatch3x'];
/** Listed variants are read without their pictures. */
type OptionVariant = Pick<VariantFragment, 'selectedOptions'> & { swatch3x?: Swatch };

const SWATCH_SIZE = { scale: 3, width: 36, height: 36 };

const normalizeSwatch = (swatch: Swatch): OptionSwatch => ({
  uri: swatch?.uri,
  alt: swatch?.alt ?? undefined,
  ...SWATCH_SIZE,
});

const findMatchingVariant = (variants: readonly OptionVariant[], option: string, text: string) =>
  variants.find(({ selectedOptions }) =>
    selectedOptions.some(({ name, value }) => name === option && value === text),
  );

/** The first variant with a value lends it its picture. */
export const normalizeOptionValues = (
  { name, values }: { name: string; values: readonly string[] },
  variants: readonly OptionVariant[],
): CommerceOptionValue[] =>
  values.map((value) => {
    const swatch = findMatchingVariant(variants, name, value)?.swatch3x;
    return { label: value, value, swatch: swatch === undefined ? undefined : normalizeSwatch(swatch) };
  });

export const normalizeOptions = (
  options: readonly { name: string; values: readonly string[] }[],
  variants: readonly OptionVariant[],
): CommerceOption[] =>
  options.map((option) => ({
    id: option.name,
    label: option.name,
    values: normalizeOptionValues(option, variants),
  }));
