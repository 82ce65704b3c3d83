import type { CommerceOptionValue, CommerceVariant } from '@framework/shop-records/CommerceProduct';
import type { NamedOption, Product } from './createProductInstance';

/** A value of a product's option, such as a size. */
export type ProductOptionValue = CommerceOptionValue & {
  readonly optionId: string;
  /** Whether an available variant has this value together with the selected values of the other options. */
  readonly isSelectable?: boolean;
};

export type ProductOption = Omit<NamedOption, 'values'> & {
  readonly values: readonly ProductOptionValue[];
};

/** The visible title, images and prices of a product. They are those of the selected variant, if it has any. */
export type ProductSelection = Partial<Pick<Product, 'title' | 'images' | 'price' | 'originalPrice'>> & {
  readonly options: readonly ProductOption[];
  readonly selectedVariant?: CommerceVariant;
};

const isAvailable = ({ available }: CommerceVariant) => available !== false;

const createSelection = (
  product: Product,
  options: readonly ProductOption[],
  selectedVariant?: CommerceVariant,
): ProductSelection => {
  // A variant without a discount has no original price, even if the product has one.
  const { originalPrice, price } = selectedVariant?.price ? selectedVariant : product;
  return {
    title: selectedVariant?.title ?? product.title,
    images: selectedVariant?.images ?? product.images,
    price,
    originalPrice,
    options,
    selectedVariant,
  };
};

/**
 * Returns the initial selection of a fetched product. The only variant of a product is selected, but the visible title,
 * images and prices are the product's.
 */
export function createInitialSelection(product: Product): ProductSelection {
  const { options = [], variants } = product;
  const onlyVariant = variants?.length === 1 ? variants[0] : undefined;
  const optionsWithAvailability = options.map((option) => ({
    ...option,
    values: option.values.map((value) => {
      const hasValue = ({ optionValues }: CommerceVariant) => optionValues[option.id]?.value === value.value;
      return {
        ...value,
        optionId: option.id,
        isSelected: onlyVariant ? hasValue(onlyVariant) : value.isSelected,
        isSelectable: variants?.some((variant) => isAvailable(variant) && hasValue(variant)),
      };
    }),
  }));
  return { ...createSelection(product, optionsWithAvailability), selectedVariant: onlyVariant };
}

/** Selects a value of an option. The values of the other options stay selected, even if no variant has all of them. */
export function selectOptionValue(
  product: Product,
  variants: readonly CommerceVariant[],
  previousOptions: readonly ProductOption[],
  selection: { optionId: string; optionValue: string },
): ProductSelection {
  const options = previousOptions.map((option) => {
    const isSelectedOption = option.id === selection.optionId || option.alias === selection.optionId;
    return {
      ...option,
      values: option.values.map((value) => ({
        ...value,
        isSelected: isSelectedOption ? value.value === selection.optionValue : value.isSelected,
      })),
    };
  });
  const selected = new Map(
    options.map(({ id, values }) => [
      id,
      values.filter(({ isSelected }) => isSelected).map(({ value }) => value),
    ]),
  );

  const matchesSelection = (optionId: string, expectedValue: string) => (variant: CommerceVariant) =>
    Object.entries(variant.optionValues).every(([id, { value }]) => {
      if (id === optionId) return value === expectedValue;
      const selectedValues = selected.get(id) ?? [];
      return selectedValues.length === 0 || selectedValues.includes(value);
    });
  const optionsWithAvailability = options.map((option) => ({
    ...option,
    values: option.values.map((value) => ({
      ...value,
      isSelectable: variants.filter(isAvailable).some(matchesSelection(option.id, value.value)),
    })),
  }));

  const matched = variants.find(({ optionValues }) =>
    Object.entries(optionValues).every(([id, { value }]) => selected.get(id)?.[0] === value),
  );
  return createSelection(product, optionsWithAvailability, matched);
}
