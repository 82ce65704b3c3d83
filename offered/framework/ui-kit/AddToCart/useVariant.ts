import type { LegacyProduct, LegacyVariant } from '@framework/shop-records/legacyRecords';
import { useState } from 'react';

export type VariantSource = Pick<LegacyProduct, 'id' | 'variants'>;

type OptionValue = { name: string; value: string };
type VariantSelection = { productId: string; optionValues: readonly OptionValue[] };

const hasAll = ({ optionValues }: LegacyVariant, selected: readonly OptionValue[]): boolean =>
  selected.every(({ name, value }) =>
    optionValues.some((option) => option.name === name && option.value === value),
  );

/**
 * Returns the selected variant of a product: the one set by the caller, then the one selected by the shopper, then the
 * first. A product without variants is added by its own id.
 */
export function useVariant({ id, variants }: VariantSource, defaultVariantId?: string) {
  const [selection, setSelection] = useState<VariantSelection>();
  const findVariant = (selected: readonly OptionValue[]) =>
    variants?.find((variant) => hasAll(variant, selected));

  const presetVariant = defaultVariantId
    ? variants?.find((variant) => variant.id === defaultVariantId)
    : undefined;
  const first = defaultVariantId ? undefined : variants?.[0];
  // Ignores a selection that was made for another product.
  const selectedValues = !presetVariant && selection?.productId === id ? selection.optionValues : undefined;
  const variant = presetVariant ?? (selectedValues ? findVariant(selectedValues) : first);
  const optionValues = selectedValues ?? variant?.optionValues ?? [];

  return {
    optionValues,
    variantId: variants || selectedValues ? variant?.id : id,
    /** Returns the variant that has all selected values, if there is one. */
    chooseOption: (name: string, value: string): LegacyVariant | undefined => {
      const next = [...optionValues.filter((other) => other.name !== name), { name, value }];
      setSelection({ optionValues: next, productId: id });
      return findVariant(next);
    },
  };
}
