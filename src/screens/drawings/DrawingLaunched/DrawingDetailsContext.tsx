import { createContext, type PropsWithChildren, use, useState } from 'react';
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

type EntrySelection = {
  selectedSize?: SelectedSize;
  selectedStore?: SelectedStore;
  setSelectedSize: (size: SelectedSize) => void;
  setSelectedStore: (store: SelectedStore) => void;
};

/** The size and the store selected for an entry. */
const DrawingDetailsContext = createContext<EntrySelection>({
  setSelectedSize: () => {},
  setSelectedStore: () => {},
});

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

/** Provides the size and the store that the shopper has selected for an entry, as long as the drawing offers them. */
export function EntrySelectionProvider({
  children,
  drawing,
}: PropsWithChildren<{ drawing: DrawingDetails }>) {
  // If the selected size is removed, the shopper selects again, even if only one is left.
  const [size, setSelectedSize] = useState(() => getOnlySize(drawing));
  const [store, setSelectedStore] = useState<SelectedStore>();
  const selectedSize = hasSize(drawing, size) ? size : undefined;
  const selectedStore = hasStore(drawing, store) ? store : undefined;
  return (
    <DrawingDetailsContext value={{ selectedSize, selectedStore, setSelectedSize, setSelectedStore }}>
      {children}
    </DrawingDetailsContext>
  );
}

export const useEntrySelection = (): EntrySelection => use(DrawingDetailsContext);
