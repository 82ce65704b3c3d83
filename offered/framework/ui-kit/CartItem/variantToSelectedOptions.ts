import type { LegacyCartItem } from '@offered/framework/commerce-datasource/records/LegacyOrder';

type Line = Pick<LegacyCartItem, 'options' | 'productId' | 'variants'>;

export const findVariant = ({ productId, variants }: Line) => variants?.find(({ id }) => id === productId);

/**
 * Returns the selected options of a line item with their display names, such as "Size" and "Medium". Options and values
 * without a name are omitted.
 */
export function variantToSelectedOptions(line: Line): [label: string, value: string][] {
  const selected = findVariant(line)?.optionValues ?? [];
  return selected.flatMap(({ name, value }): [string, string][] => {
    const option = line.options?.find(({ id }) => id === name);
    const displayName = option?.values.find((candidate) => candidate.value === value)?.name;
    return option?.name && displayName ? [[option.name, displayName]] : [];
  });
}
