import { useState } from 'react';
import type { DrawingDetails } from '@/backend/drawings/requestDrawing';
import { i18n, keys } from '@/i18n/i18n';

export type SelectedSize = {
  name: string;
  /** The variant's ID. */
  value: string;
};

export type SelectedStore = {
  id: string;
  name: string;
  /** The store's address. */
  value: string;
};

/** The storefront's title of a variant that comes in one size. */
const DEFAULT_VARIANT_TITLE = 'Default Title';

/**
 * Returns the size of a variant. Only a product without sizes is "One Size": the last remaining size keeps its name.
 */
export const toSize = ({ id, title }: { id: string; title: string | null }): SelectedSize => ({
  name: title && title !== DEFAULT_VARIANT_TITLE ? title : i18n.string(keys.drawing.oneSize),
  value: id,
});

/** Returns the size of a product that has only one, which is selected by default. */
function getOnlySize({ product }: DrawingDetails): SelectedSize | undefined {
  const [variant, ...otherVariants] = product.variants.nodes;
  return variant && !otherVariants.length ? toSize(variant) : undefined;
}

export const hasSize = ({ product }: DrawingDetails, size: SelectedSize | undefined): boolean =>
  product.variants.nodes.some(({ id }) => id === size?.value);

export const hasStore = ({ stores }: DrawingDetails, store: SelectedStore | undefined): boolean =>
  stores?.edges?.some(({ node }) => node && node.id === store?.id) ?? false;

/** Returns the size and the store that the shopper has selected for an entry, as long as the drawing offers them. */
export function useEntrySelection(drawing: DrawingDetails) {
  // If the selected size is removed, the shopper selects again, even if only one is left.
  const [size, setSelectedSize] = useState(() => getOnlySize(drawing));
  const [store, setSelectedStore] = useState<SelectedStore>();
  return {
    selectedSize: hasSize(drawing, size) ? size : undefined,
    selectedStore: hasStore(drawing, store) ? store : undefined,
    setSelectedSize,
    setSelectedStore,
  };
}

export type EntrySelection = ReturnType<typeof useEntrySelection>;
