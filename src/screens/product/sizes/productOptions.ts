import { isSizeOption, NO_OPTION } from '@/commerce/products/options';
import { i18n, keys } from '@/i18n/i18n';
import type { CorlaProduct, ProductOption, Variant } from '@/records/shop/CorlaProduct';

/** The fields of a product that its options are read from. */
type OptionsAndVariants = Pick<CorlaProduct, 'options' | 'variants'>;
type NamedOption = Pick<ProductOption, 'id' | 'label'>;

/** Selected values by option id. */
export type SelectedValues = Readonly<Record<string, string>>;

const getOptions = ({ options }: Pick<OptionsAndVariants, 'options'>): ProductOption[] =>
  options.filter((option) => option.id !== NO_OPTION && (isSizeOption(option) || option.values.length > 1));

/** Returns the options that the shopper can select, with the values that can be bought. */
export const getSelectableOptions = (product: Pick<OptionsAndVariants, 'options'>): ProductOption[] =>
  getOptions(product)
    .map((option) => ({
      ...option,
      values: option.values.filter(({ isSelectable, label }) => isSelectable && label),
    }))
    .filter(({ values }) => values.length > 0);

/** Returns the options with more than one value left. */
export const getOptionsWithAlternatives = (product: Pick<OptionsAndVariants, 'options'>): ProductOption[] =>
  getSelectableOptions(product).filter(({ values }) => values.length > 1);

/**
 * Returns the options to prompt for while no variant is selected. Includes a single remaining value, since it may not
 * fit the shopper.
 */
export function getOptionsToPrompt(product: Pick<OptionsAndVariants, 'options'>): ProductOption[] {
  const options = getOptionsWithAlternatives(product);
  return options.length ? options : getSelectableOptions(product);
}

export const getSelectedValues = ({ optionValues }: Variant): SelectedValues =>
  Object.fromEntries(Object.entries(optionValues).map(([id, { value }]) => [id, value]));

/** Returns the variants for sale that match all selected values. */
export const findVariantsByOptions = (
  { variants = [] }: Pick<OptionsAndVariants, 'variants'>,
  selectedValues: SelectedValues,
): Variant[] =>
  variants.filter(
    ({ available, optionValues }) =>
      available !== false &&
      Object.entries(selectedValues).every(([id, value]) => optionValues[id]?.value === value),
  );

/**
 * Returns the variant that the shopper has selected, or by default the one in their own size. If the selected one sells
 * out, it returns undefined: no other variant may replace it automatically.
 */
export function findSelectedVariant(
  { variants }: Pick<OptionsAndVariants, 'variants'>,
  variantId: string | undefined,
  preferredVariant?: Variant,
): Variant | undefined {
  const selected = variants?.find(({ id }) => id === variantId);
  if (!selected) return preferredVariant;
  return selected.available === false ? undefined : selected;
}

export const getOptionLabel = (option: NamedOption): string =>
  isSizeOption(option) ? i18n.string(keys.pdp.size) : `${option.label}:`;

/** Describes a variant, one line per option: "Size: 32", "Length: 30". */
export function describeVariant(product: OptionsAndVariants, variantId: string): string[] {
  const variant = product.variants?.find(({ id }) => id === variantId);
  return getOptions(product).flatMap((option) => {
    const value = variant?.optionValues[option.id];
    return value ? `${getOptionLabel(option)} ${value.label}` : [];
  });
}
