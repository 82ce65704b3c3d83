import { isSize, NO_OPTION } from '@/commerce/products/options';
import { i18n, keys } from '@/i18n/i18n';
import type { CorlaProduct, ProductOption, Variant } from '@/records/shop/CorlaProduct';

/** The fields of a product that its options are read from. */
type Sold = Pick<CorlaProduct, 'options' | 'variants'>;
type Named = Pick<ProductOption, 'id' | 'label'>;

/** Selected values by option id. */
export type Choice = Readonly<Record<string, string>>;

const getOptions = ({ options }: Pick<Sold, 'options'>): ProductOption[] =>
  options.filter((option) => option.id !== NO_OPTION && (isSize(option) || option.values.length > 1));

/** Returns the options that the shopper can select, with the values that can be bought. */
export const getChoices = (product: Pick<Sold, 'options'>): ProductOption[] =>
  getOptions(product)
    .map((option) => ({
      ...option,
      values: option.values.filter(({ isSelectable, label }) => isSelectable && label),
    }))
    .filter(({ values }) => values.length > 0);

/** Returns the options with more than one value left. */
export const getOpenChoices = (product: Pick<Sold, 'options'>): ProductOption[] =>
  getChoices(product).filter(({ values }) => values.length > 1);

/**
 * Returns the options to prompt for while no variant is selected. Includes a single remaining value, since it may not
 * fit the shopper.
 */
export function getMissingChoices(product: Pick<Sold, 'options'>): ProductOption[] {
  const open = getOpenChoices(product);
  return open.length ? open : getChoices(product);
}

export const getChoice = ({ optionValues }: Variant): Choice =>
  Object.fromEntries(Object.entries(optionValues).map(([id, { value }]) => [id, value]));

/** Returns the variants for sale that match all selected values. */
export const findMatches = ({ variants = [] }: Pick<Sold, 'variants'>, choice: Choice): Variant[] =>
  variants.filter(
    ({ available, optionValues }) =>
      available !== false && Object.entries(choice).every(([id, value]) => optionValues[id]?.value === value),
  );

/**
 * Returns the variant that the shopper has selected, or by default the one in their own size. If the selected one sells
 * out, it returns undefined: no other variant may replace it automatically.
 */
export function findSelectedVariant(
  { variants }: Pick<Sold, 'variants'>,
  variantId: string | undefined,
  ownSize?: Variant,
): Variant | undefined {
  const selected = variants?.find(({ id }) => id === variantId);
  if (!selected) return ownSize;
  return selected.available === false ? undefined : selected;
}

export const getChoiceName = (option: Named): string =>
  isSize(option) ? i18n.string(keys.pdp.size) : `${option.label}:`;

/** Describes a variant, one line per option: "Size: 32", "Length: 30". */
export function describeVariant(product: Sold, variantId: string): string[] {
  const variant = product.variants?.find(({ id }) => id === variantId);
  return getOptions(product).flatMap((option) => {
    const value = variant?.optionValues[option.id];
    return value ? `${getChoiceName(option)} ${value.label}` : [];
  });
}
