import type { LegacyOptionValue } from '@framework/commerce-datasource/records/LegacyProduct';
import type { ProductOptionValue } from '@/records/shop/CorlaProduct';

export const optionValueLegacyToOptionValue = ({
  available,
  images,
  name,
  swatch,
  value,
}: LegacyOptionValue): ProductOptionValue => ({
  images,
  isSelectable: available,
  label: name,
  swatch,
  value,
});

/**
 * By their values, which is how the bag finds a line's size among the product's options; a value that two options share,
 * as 32 by 32 jeans have, by its option the second time. The data source names the option with each value, so that name
 * becomes the label.
 */
export const optionValuesLegacyToOptionValues = (
  list: readonly LegacyOptionValue[],
): Record<string, ProductOptionValue> =>
  Object.fromEntries(
    list.map((item, index) => {
      const isShared = list.slice(0, index).some(({ value }) => value === item.value);
      return [isShared ? item.name : item.value, optionValueLegacyToOptionValue(item)];
    }),
  );

export const optionValueToLegacy = ({
  images,
  isSelectable,
  label,
  swatch,
  value,
}: ProductOptionValue): LegacyOptionValue => ({
  available: isSelectable,
  images,
  name: label,
  swatch,
  value,
});

export const optionValuesToOptionValuesLegacy = (
  record: Readonly<Record<string, ProductOptionValue>>,
): LegacyOptionValue[] => Object.values(record).map(optionValueToLegacy);
