import { isSize, NO_OPTION } from '@/commerce/products/options';
import { i18n, keys } from '@/i18n/i18n';
import type { CorlaProduct, ProductOption, Variant } from '@/records/shop/CorlaProduct';

/** The facts of a product that its choices are read from: a shopper chooses the size, say, before buying it. */
type Sold = Pick<CorlaProduct, 'options' | 'variants'>;
type Named = Pick<ProductOption, 'id' | 'label'>;

/** The values selected, by the ids of their options. */
export type Choice = Readonly<Record<string, string>>;

const getOptions = ({ options }: Pick<Sold, 'options'>): ProductOption[] =>
  options.filter((option) => option.id !== NO_OPTION && (isSize(option) || option.values.length > 1));

/** The options that a shopper is asked for, each with the values that can be bought. */
export const getChoices = (product: Pick<Sold, 'options'>): ProductOption[] =>
  getOptions(product)
    .map((option) => ({
      ...option,
      values: option.values.filter(({ isSelectable, label }) => isSelectable && label),
    }))
    .filter(({ values }) => values.length > 0);

/** The options of which more than one value is left. */
export const getOpenChoices = (product: Pick<Sold, 'options'>): ProductOption[] =>
  getChoices(product).filter(({ values }) => values.length > 1);

/** The options to ask for while no variant is selected. The last one that is left is asked for, too: it may not fit. */
export function getMissingChoices(product: Pick<Sold, 'options'>): ProductOption[] {
  const open = getOpenChoices(product);
  return open.length ? open : getChoices(product);
}

export const getChoice = ({ optionValues }: Variant): Choice =>
  Object.fromEntries(Object.entries(optionValues).map(([id, { value }]) => [id, value]));

/** The variants for sale that match all selected values. */
export const findMatches = ({ variants = [] }: Pick<Sold, 'variants'>, choice: Choice): Variant[] =>
  variants.filter(
    ({ available, optionValues }) =>
      available !== false && Object.entries(choice).every(([id, value]) => optionValues[id]?.value === value),
  );

/**
 * The variant that the shopper has selected, or until then the one in their own size. The choice ends when it sells
 * out: no other variant takes its place unasked.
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

/** A variant in words, a line for each choice: "Size: 32", "Length: 30". */
export function describeVariant(product: Sold, variantId: string): string[] {
  const variant = product.variants?.find(({ id }) => id === variantId);
  return getOptions(product).flatMap((option) => {
    const value = variant?.optionValues[option.id];
    return value ? `${getChoiceName(option)} ${value.label}` : [];
  });
}
