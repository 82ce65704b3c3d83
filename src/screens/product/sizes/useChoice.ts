import { useSavedState } from '@/components/ui/PageContent/PageContent';
import type { CorlaProduct } from '@/records/shop/CorlaProduct';
import { type Choice, findMatches, getChoice } from './choices';

/**
 * Stores the shopper's selection among a product's options. With several options, a variant is selected as soon as it
 * is the only match.
 */
export function useChoice(
  product: CorlaProduct,
  variantId: string | undefined,
  onSelect: (variantId: string | undefined) => void,
) {
  const [picked, setPicked] = useSavedState<Choice>(`choice/${product.id}`, {});
  const variant = product.variants?.find(({ id }) => id === variantId);
  // A complete selection is discarded when its variant is no longer selected.
  const rest = findMatches(product, picked).length > 1 ? picked : {};
  const choice = variant ? getChoice(variant) : rest;
  const choose = (optionId: string, value: string) => {
    const combined = { ...choice, [optionId]: value };
    // Earlier selections are dropped if no available variant combines them with the latest one.
    const next = findMatches(product, combined).length ? combined : { [optionId]: value };
    const [match, ...others] = findMatches(product, next);
    setPicked(next);
    onSelect(others.length ? undefined : match?.id);
  };
  return { choice, choose };
}
