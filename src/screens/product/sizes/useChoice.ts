import { useState } from 'react';
import type { CorlaProduct } from '@/records/shop/CorlaProduct';
import { type Choice, findMatches, getChoice } from './choices';

/**
 * Keeps what a shopper has chosen of a product's options. With several of them, a variant is chosen as soon as it is the
 * only one that has it all.
 */
export function useChoice(
  product: CorlaProduct,
  variantId: string | undefined,
  onSelect: (variantId: string | undefined) => void,
) {
  const [picked, setPicked] = useState<Choice>({});
  const variant = product.variants?.find(({ id }) => id === variantId);
  // A choice that was complete went with its variant.
  const rest = findMatches(product, picked).length > 1 ? picked : {};
  const choice = variant ? getChoice(variant) : rest;
  const choose = (optionId: string, value: string) => {
    const wanted = { ...choice, [optionId]: value };
    // Earlier choices that can't be had with the last one give way to it.
    const next = findMatches(product, wanted).length ? wanted : { [optionId]: value };
    const [match, ...others] = findMatches(product, next);
    setPicked(next);
    onSelect(others.length ? undefined : match?.id);
  };
  return { choice, choose };
}
