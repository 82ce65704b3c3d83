import { createContext, type PropsWithChildren, useContext, useState } from 'react';
import type { DrawingDetails } from '@/backend/drawings/readDrawing';
import { i18n, keys } from '@/i18n/i18n';

export type SelectedSize = { name: string /** The variant's id. */; value: string };

export type SelectedStore = { id: string; name: string /** Its address. */; value: string };

type Choice = {
  selectedSize?: SelectedSize;
  selectedStore?: SelectedStore;
  setSelectedSize: (size: SelectedSize) => void;
  setSelectedStore: (store: SelectedStore) => void;
};

const DrawingDetailsContext = createContext<Choice>({
  setSelectedSize: () => {},
  setSelectedStore: () => {},
});

/** Where there is nothing to choose from, the size is chosen. */
function getOnlySize({ product }: DrawingDetails): SelectedSize | undefined {
  const [variant, ...others] = product.variants.nodes;
  return variant && !others.length
    ? { name: i18n.string(keys.drawing.oneSize), value: variant.id }
    : undefined;
}

/** Holds the size that the shopper enters with, and the store that they enter in. */
export function DrawingDetailsProvider({
  children,
  drawing,
}: PropsWithChildren<{ drawing: DrawingDetails }>) {
  const [selectedSize, setSelectedSize] = useState(() => getOnlySize(drawing));
  const [selectedStore, setSelectedStore] = useState<SelectedStore>();
  return (
    <DrawingDetailsContext value={{ selectedSize, selectedStore, setSelectedSize, setSelectedStore }}>
      {children}
    </DrawingDetailsContext>
  );
}

export const useDrawingDetails = (): Choice => useContext(DrawingDetailsContext);
