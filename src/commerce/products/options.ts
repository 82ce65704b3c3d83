import { languages } from '@/i18n/languages';
import type { ProductOption, ProductOptionValue } from '@/records/shop/CorlaProduct';

/** The shop's name for the option of products without variants. */
export const NO_OPTION = 'Title';

const sizeNames = Object.values(languages).map(({ sizeOption }) => sizeOption);

export const isSizeOption = ({ id }: Pick<ProductOption, 'id'>): boolean =>
  sizeNames.includes(id.toLowerCase());

type VariantOptions = { available?: boolean; optionValues: Readonly<Record<string, { value: string }>> };

/** Marks the option values that can be selected: those of at least one variant that is not known to be sold out. */
export const markSelectable = (
  options: readonly ProductOption[],
  variants: readonly VariantOptions[] | undefined,
): ProductOption[] =>
  options.map((option) => {
    const availableVariants = variants?.filter(({ available }) => available !== false);
    const values =
      availableVariants &&
      new Set(availableVariants.map(({ optionValues }) => optionValues[option.id]?.value));
    return {
      ...option,
      values: option.values.map((value) => ({ ...value, isSelectable: values?.has(value.value) })),
    };
  });

/** Returns the title of a variant. Without one from the shop it is the size, or else the first option. */
export const getVariantTitle = (
  title: string | null | undefined,
  optionValues: Readonly<Record<string, ProductOptionValue>>,
): string | undefined => {
  const sizeOptionId = Object.keys(optionValues).find((id) => isSizeOption({ id }));
  return title || (sizeOptionId ? optionValues[sizeOptionId] : Object.values(optionValues)[0])?.label;
};
