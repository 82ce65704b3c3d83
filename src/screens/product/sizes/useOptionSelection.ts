import { useRetainedState } from '@/components/ui/PageContent/PageContent';
import type { CorlaProduct } from '@/records/shop/CorlaProduct';
import { findVariantsByOptions, getSelectedValues, type SelectedValues } from './productOptions';

/**
 * Stores the shopper's selection among a product's options. With several options, a variant is selected as soon as it
 * is the only match.
 */
export function useOptionSelection(
  product: CorlaProduct,
  variantId: string | undefined,
  onSelect: (variantId: string | undefined) => void,
) {
  const [pickedValues, setPickedValues] = useRetainedState<SelectedValues>(`choice/${product.id}`, {});
  const variant = product.variants?.find(({ id }) => id === variantId);
  // A complete selection is discarded when its variant is no longer selected.
  const partialSelection = findVariantsByOptions(product, pickedValues).length > 1 ? pickedValues : {};
  const selectedValues = variant ? getSelectedValues(variant) : partialSelection;
  const selectValue = (optionId: string, value: string) => {
    const combined = { ...selectedValues, [optionId]: value };
    // Earlier selections are dropped if no available variant combines them with the latest one.
    const next = findVariantsByOptions(product, combined).length ? combined : { [optionId]: value };
    const [match, ...otherMatches] = findVariantsByOptions(product, next);
    setPickedValues(next);
    onSelect(otherMatches.length ? undefined : match?.id);
  };
  return { selectedValues, selectValue };
}
