import { type PropsWithChildren, useContext, useState, useSyncExternalStore } from 'react';
import { ExpressionDataProvider } from '../dql/binding/context';
import { createSelectedProduct, SelectedProductContext, selectRecord } from './selectedProduct';

/** The tags of a product zone, so that expressions read a repeated product in the same way. */
const TAGS = ['ProductZone', 'success'];

type Props = PropsWithChildren<{
  /** The initial product. After that, the provider contains it, with the shopper's selection. */
  product: Readonly<Record<string, unknown>>;
}>;

/** Provides a product with the shopper's selection, and lets the components inside change it. */
export function ProductProvider({ children, product }: Props) {
  const [selected] = useState(() => createSelectedProduct(product));
  const { getProduct, subscribe } = selected;
  return (
    <SelectedProductContext value={selected}>
      <ExpressionDataProvider tags={TAGS} value={useSyncExternalStore(subscribe, getProduct, getProduct)}>
        {children}
      </ExpressionDataProvider>
    </SelectedProductContext>
  );
}

/** Lets triggers act on a listed product. Expressions still read the original record. */
export function ListedProductProvider({ children, product }: Props) {
  const [selected] = useState(() => createSelectedProduct(product));
  return <SelectedProductContext value={selected}>{children}</SelectedProductContext>;
}

/** Lets triggers act on a listed color of the surrounding product, with the options selected on the page. */
export function ListedColorProvider({ children, product }: Props) {
  const page = useContext(SelectedProductContext);
  const [color] = useState(() => createSelectedProduct(product));
  const getProduct = () => {
    const own = color.getProduct();
    return {
      ...own,
      selectedOptions: Object.assign({}, page.getAddition?.().selectedOptions, own.selectedOptions),
    };
  };
  return (
    <SelectedProductContext value={{ ...color, getProduct, getAddition: getProduct }}>
      {children}
    </SelectedProductContext>
  );
}

/** Lets a button in the row of a size add that size, regardless of the surrounding product's selection. */
export function ListedVariantProvider({ children, product: variant }: Props) {
  const page = useContext(SelectedProductContext);
  const getAddition = () => selectRecord(page.getAddition?.() ?? {}, variant);
  return <SelectedProductContext value={{ ...page, getAddition }}>{children}</SelectedProductContext>;
}
