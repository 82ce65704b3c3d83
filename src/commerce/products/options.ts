import type { ProductOption, ProductOptionValue } from '@/records/shop/CorlaProduct';

/** The platform's name for the only option of what comes in one form. */
export const NO_OPTION = 'Title';

/** The size's name in the languages of the shop. */
const SIZE_NAMES = ['size', 'サイズ'];

export const isSize = ({ id }: Pick<ProductOption, 'id'>): boolean => SIZE_NAMES.includes(id.toLowerCase());

type Sold = { available?: boolean; optionValues: Readonly<Record<string, { value: string }>> };

/** Marks what can be chosen: a value that some variant has which is not known to be gone. */
export const markSelectable = (
  options: readonly ProductOption[],
  variants: readonly Sold[] | undefined,
): ProductOption[] =>
  options.map((option) => {
    const sold = variants?.filter(({ available }) => available !== false);
    const values = sold && new Set(sold.map(({ optionValues }) => optionValues[option.id]?.value));
    return {
      ...option,
      values: option.values.map((value) => ({ ...value, isSelectable: values?.has(value.value) })),
    };
  });

/** What a variant goes by when the storefront gives it no title: its size, else its first choice. */
export const titleVariant = (
  title: string | null | undefined,
  optionValues: Readonly<Record<string, ProductOptionValue>>,
): string | undefined => title || (optionValues.Size ?? Object.values(optionValues)[0])?.label;
