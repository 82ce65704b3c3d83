import type { PropsWithChildren } from 'react';
import { SelectiveContextProvider } from '../dql/binding/context';
import { NestedStoreProvider, useComponentStore, useStore, useStoreState } from '../store/hooks';
import {
  createProductState,
  ProductAddToCart,
  type ProductState,
  reduceProduct,
  withChoiceOf,
  withListed,
} from './productStore';

/** The tags of a product zone, so that expressions read a repeated product in the same way. */
const TAGS = ['ProductZone', 'success'];

type Props = PropsWithChildren<{
  /** The product as it is at first. From then on the store holds it. */
  product: Readonly<Record<string, unknown>>;
  /** Comes along with every product of a zone. Nothing reads it. */
  dataSource?: unknown;
}>;

const getAll = (state: ProductState) => state;

/** Makes a store for the options and the quantity that the shopper chooses of a product. */
const useProductStore = (product: Props['product']) =>
  useComponentStore({
    createInitialState: () => createProductState(product),
    onInit: (created) => created.registerReducer(reduceProduct),
  });

/** Lets the parts inside change a product, and read it with the shopper's choice. */
export function ProductProvider({ children, product }: Props) {
  const store = useProductStore(product);
  return (
    <NestedStoreProvider store={store} tag="Product.">
      <SelectiveContextProvider tags={TAGS} value={useStoreState(store, getAll)}>
        {children}
      </SelectiveContextProvider>
    </NestedStoreProvider>
  );
}

/** Lets triggers act on a product that expressions read as its list gives it. */
export const ListedProduct = ({ children, product }: Props) => (
  <NestedStoreProvider store={useProductStore(product)} tag="Product.">
    {children}
  </NestedStoreProvider>
);

/** The same for a color of the product around. */
export const ListedColor = ({ children, product }: Props) => (
  <NestedStoreProvider
    store={withChoiceOf(useStore(ProductAddToCart), useProductStore(product))}
    tag="Product."
  >
    {children}
  </NestedStoreProvider>
);

/** Lets a button in the row of a size add this size, whatever else is selected of the product around. */
export const ListedPart = ({ children, record }: PropsWithChildren<{ record: unknown }>) => (
  <NestedStoreProvider
    store={withListed(useStore(ProductAddToCart), record)}
    tag={ProductAddToCart.actionKey}
  >
    {children}
  </NestedStoreProvider>
);
