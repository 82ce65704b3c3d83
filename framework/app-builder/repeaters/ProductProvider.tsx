import type { PropsWithChildren } from 'react';
import { SelectiveContextProvider } from '../dql/binding/context';
import { NestedStoreProvider, useComponentStore, useStoreState } from '../store/hooks';
import { createProductState, type ProductState, reduceProduct } from './productStore';

/** The tags of a product zone, so that expressions read a repeated product in the same way. */
const TAGS = ['ProductZone', 'success'];

type Props = PropsWithChildren<{
  /** The product as it is at first. From then on the store holds it. */
  product: Readonly<Record<string, unknown>>;
  /** Comes along with every product of a zone. Nothing reads it. */
  dataSource?: unknown;
}>;

const getAll = (state: ProductState) => state;

/** Gives a product a store of its own, for the options and the quantity that the shopper chooses. */
export function ProductProvider({ children, product }: Props) {
  const store = useComponentStore({
    createInitialState: () => createProductState(product),
    onInit: (created) => created.registerReducer(reduceProduct),
  });
  return (
    <NestedStoreProvider store={store} tag="Product.">
      <SelectiveContextProvider tags={TAGS} value={useStoreState(store, getAll)}>
        {children}
      </SelectiveContextProvider>
    </NestedStoreProvider>
  );
}
