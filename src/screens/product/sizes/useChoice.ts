import { useNotedState } from '@/components/ui/PageContent/PageContent';
import type { CorlaProduct } from '@/records/shop/CorlaProduct';
import { type Choice, findMatches, getChoice } from './choices';

/**
 * Keeps the shopper's choices among a product's options. If there are several options, a variant is selected as soon as
 * it is the only one that matches all choices.
 */
export function useChoice(
  product: CorlaProduct,
  variantId: string | undefined,
  onSelect: (variantId: string | undefined) => void,
) {
  const [picked, setPicked] = useNotedState<Choice>(`choice/${product.id}`, {});
  const variant = product.variants?.find(({ id }) => id === variantId);
  // A complete choice ends when its variant is no longer selected.
  const rest = findMatches(product, picked).length > 1 ? picked : {};
  const choice = variant ? getChoice(variant) : rest;
  const choose = (optionId: string, value: string) => {
    const wanted = { ...choice, [optionId]: value };
    // Earlier choices are dropped if no variant for sale has them together with the last one.
    const next = findMatches(product, wanted).length ? wanted : { [optionId]: value };
    const [match, ...others] = findMatches(product, next);
    setPicked(next);
    onSelect(others.length ? undefined : match?.id);
  };
  return { choice, choose };
}
