import { isObject } from '@framework/guards/isObject';
import { type PropsWithChildren, type ReactNode, useContext } from 'react';
import { ExpressionDataProvider } from '../dql/binding/context';
import { emptyArray, IterableContext } from '../zones/shared/ZoneContent';
import { findProductId, isColorOf } from './findProductId';
import {
  ListedColorProvider,
  ListedProductProvider,
  ListedVariantProvider,
  ProductProvider,
} from './ProductProvider';
import { SelectedProductContext } from './selectedProduct';

const TAGS = ['ProductGroupZone', 'success'];

type Props = PropsWithChildren<{ data: Readonly<Record<string, unknown>> }>;

/** Provides a group of products. Repeaters inside render them. */
function ProductGroupProvider({ children, data }: Props) {
  const { products } = data;
  const items = Array.isArray(products)
    ? products.filter(isObject).map((product) => ({ ...product, __type: 'product' }))
    : emptyArray;
  return (
    <ExpressionDataProvider tags={TAGS} value={data}>
      <IterableContext value={items}>{children}</IterableContext>
    </ExpressionDataProvider>
  );
}

const ITEM_TAGS = ['Container'];

const isTextOrAbsent = (value: unknown): value is string | undefined =>
  value === undefined || typeof value === 'string';

/** Returns the key of a repeated product or group, so that a product with another id has its own selection. */
const getProviderKey = ({ id, key }: Record<string, unknown>): string | undefined =>
  isTextOrAbsent(id) && isTextOrAbsent(key) ? (id ?? key) : undefined;

/** Renders the template for one item. Expressions read the item as "$this", and by the tag of its type. */
function RepeatedItem({ children, item }: { children: ReactNode; item: unknown }) {
  const { __type: type, ...record } = isObject(item) ? item : {};
  const key = getProviderKey(record);
  const parentProduct = useContext(SelectedProductContext).getProduct?.();
  if (type === 'product') {
    return (
      <ProductProvider key={key} product={record}>
        {children}
      </ProductProvider>
    );
  }
  if (type === 'product-group') {
    return (
      <ProductGroupProvider data={record} key={key}>
        {children}
      </ProductGroupProvider>
    );
  }
  const content = (
    <ExpressionDataProvider tags={ITEM_TAGS} value={item}>
      {children}
    </ExpressionDataProvider>
  );
  if (!isObject(item)) return content;
  const productId = findProductId(item, parentProduct);
  if (productId === undefined) return <ListedVariantProvider product={item}>{content}</ListedVariantProvider>;
  const Provider = isColorOf(parentProduct, item) ? ListedColorProvider : ListedProductProvider;
  return (
    <Provider key={productId} product={{ handle: productId, ...record }}>
      {content}
    </Provider>
  );
}

/** Creates the function with which a list renders a template for each of its items. */
export const makeRenderItem =
  (children: ReactNode) =>
  ({ item }: { item: unknown }) => <RepeatedItem item={item}>{children}</RepeatedItem>;
