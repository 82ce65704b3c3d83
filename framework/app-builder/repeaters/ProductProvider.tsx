import type { PropsWithChildren } from 'react';
import { SelectiveContextProvider } from '../dql/binding/context';
import { NestedStoreProvider, useComponentStore, useStoreState } from '../store/hooks';
import { createProductState, type ProductState, reduceProduct } from './productStore';

/** The same as around a product that a zone has loaded. */
const TAGS = ['ProductZone', 'success'];

type Props = PropsWithChildren<{
  /** As it is at first: from then on the store has it. */
  product: Readonly<Record<string, unknown>>;
  dataSource?: unknown;
}>;

const getAll = (state: ProductState) => state;

/** Gives a product a store of its own, for what the shopper picks of it. */
export function ProductProvider({ children, product }: Props) {
  const store = useComponentStore({
    createInitialState: () => createProductState(product),
    onInit: (created) => created.registerReducer(reduceProduct),
  });
  return (
    <NestedStoreProvider store={store}>
      <SelectiveContextProvider tags={TAGS} value={useStoreState(store, getAll)}>
        {children}
      </SelectiveContextProvider>
    </NestedStoreProvider>
  );
}
