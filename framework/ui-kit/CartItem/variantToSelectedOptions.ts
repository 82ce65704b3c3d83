import type { LegacyCartItem } from '@framework/commerce-datasource/records/LegacyCart';

type Line = Pick<LegacyCartItem, 'options' | 'productId' | 'variants'>;

export const findVariant = ({ productId, variants }: Line) => variants?.find(({ id }) => id === productId);

/** What was chosen of each option, as it is shown: "Size", "Medium". What has no name is left out. */
export function variantToSelectedOptions(line: Line): [label: string, value: string][] {
  const chosen = findVariant(line)?.optionValues ?? [];
  return chosen.flatMap(({ name, value }): [string, string][] => {
    const option = line.options?.find(({ id }) => id === name);
    const shown = option?.values.find((known) => known.value === value)?.name;
    return option?.name && shown ? [[option.name, shown]] : [];
  });
}
