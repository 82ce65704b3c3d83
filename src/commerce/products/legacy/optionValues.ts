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
 * Maps option values by their `value`, which the bag uses as the key of a line's size. If two options share a value, as
 * in jeans of size 32 by 32, the second one's key is its `name`.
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
