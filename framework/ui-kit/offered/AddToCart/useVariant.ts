import type { LegacyProduct, LegacyVariant } from '@framework/commerce-datasource/records/LegacyProduct';
import { useState } from 'react';

export type VariantSource = Pick<LegacyProduct, 'id' | 'variants'>;

type OptionValue = { name: string; value: string };
type Choice = { productId: string; optionValues: readonly OptionValue[] };

const hasAll = ({ optionValues }: LegacyVariant, selected: readonly OptionValue[]): boolean =>
  selected.every(({ name, value }) => optionValues.some((own) => own.name === name && own.value === value));

/**
 * Returns the selected variant of a product: the one set by the caller, then the one selected by the shopper, then the
 * first. A product without variants is added by its own id.
 */
export function useVariant({ id, variants }: VariantSource, defaultVariantId?: string) {
  const [choice, setChoice] = useState<Choice>();
  const findVariant = (selected: readonly OptionValue[]) =>
    variants?.find((variant) => hasAll(variant, selected));

  const named = defaultVariantId ? variants?.find((variant) => variant.id === defaultVariantId) : undefined;
  const first = defaultVariantId ? undefined : variants?.[0];
  // A selection made for another product does not count.
  const chosen = !named && choice?.productId === id ? choice.optionValues : undefined;
  const variant = named ?? (chosen ? findVariant(chosen) : first);
  const optionValues = chosen ?? variant?.optionValues ?? [];

  return {
    optionValues,
    variantId: variants || chosen ? variant?.id : id,
    /** Returns the variant that has all selected values, if there is one. */
    chooseOption: (name: string, value: string): LegacyVariant | undefined => {
      const next = [...optionValues.filter((other) => other.name !== name), { name, value }];
      setChoice({ optionValues: next, productId: id });
      return findVariant(next);
    },
  };
}
