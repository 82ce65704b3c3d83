import type { PropsWithChildren } from 'react';
import { SelectiveContextProvider } from '../dql/binding/context';
import { NestedStoreProvider, useComponentStore, useStore, useStoreState } from '../store/hooks';
import {
  createProductState,
  ProductAddToCart,
  type ProductState,
  reduceProduct,
  withSelectedRecord,
  withSelectionOf,
} from './productStore';

/** The tags of a product zone, so that expressions read a repeated product in the same way. */
const TAGS = ['ProductZone', 'success'];

type Props = PropsWithChildren<{
  /** The initial product. After that, the store contains it. */
  product: Readonly<Record<string, unknown>>;
  /** Set on every product of a zone, but never read. */
  dataSource?: unknown;
}>;

const identity = (state: ProductState) => state;

/** Creates a store for the options and quantity that the shopper selects for a product. */
const useProductStore = (product: Props['product']) =>
  useComponentStore({
    createInitialState: () => createProductState(product),
    onInit: (created) => created.registerReducer(reduceProduct),
  });

/** Provides a product with the shopper's selection, and lets the components inside change it. */
export function ProductProvider({ children, product }: Props) {
  const store = useProductStore(product);
  return (
    <NestedStoreProvider store={store} tag="Product.">
      <SelectiveContextProvider tags={TAGS} value={useStoreState(store, identity)}>
        {children}
      </SelectiveContextProvider>
    </NestedStoreProvider>
  );
}

/** Lets triggers act on a listed product. Expressions still read the original record. */
export const ListedProductProvider = ({ children, product }: Props) => (
  <NestedStoreProvider store={useProductStore(product)} tag="Product.">
    {children}
  </NestedStoreProvider>
);

/** Lets triggers act on a listed color of the surrounding product, with the options selected on the page. */
export const ListedColorProvider = ({ children, product }: Props) => (
  <NestedStoreProvider
    store={withSelectionOf(useStore(ProductAddToCart), useProductStore(product))}
    tag="Product."
  >
    {children}
  </NestedStoreProvider>
);

/** Lets a button in the row of a size add that size, regardless of the surrounding product's selection. */
export const ListedVariantProvider = ({ children, record }: PropsWithChildren<{ record: unknown }>) => (
  <NestedStoreProvider
    store={withSelectedRecord(useStore(ProductAddToCart), record)}
    tag={ProductAddToCart.actionKey}
  >
    {children}
  </NestedStoreProvider>
);
