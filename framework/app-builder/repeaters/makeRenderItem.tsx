import { isObject } from '@framework/guards/isObject';
import { text } from '@framework/guards/readers';
import type { PropsWithChildren, ReactNode } from 'react';
import { SelectiveContextProvider } from '../dql/binding/context';
import { useGlobalStore, useStore } from '../store/hooks';
import { emptyArray } from '../zones/shared/emptyArray';
import { IterableProvider } from '../zones/shared/iterableContext';
import { ListedProduct, ProductProvider } from './ProductProvider';
import { ProductSelectOption } from './productStore';

const TAGS = ['ProductGroupZone', 'success'];
const NO_DATA = {};

type Props = PropsWithChildren<{ data?: Readonly<Record<string, unknown>>; dataSource?: unknown }>;

/** Lets the parts inside read a group of products, and repeat these products. */
function ProductGroupProvider({ children, data = NO_DATA, dataSource }: Props) {
  const { products } = data;
  const items = Array.isArray(products)
    ? products.filter(isObject).map((product) => ({ ...product, __type: 'product', dataSource }))
    : emptyArray;
  return (
    <SelectiveContextProvider tags={TAGS} value={data}>
      <IterableProvider value={items}>{children}</IterableProvider>
    </SelectiveContextProvider>
  );
}

const PLAIN = ['Container'];

const isTextOrAbsent = (value: unknown): value is string | undefined =>
  value === undefined || typeof value === 'string';

/** The key of a repeated product or group. A product with another id is another one, and begins with a new store. */
const getProviderKey = ({ id, key }: Record<string, unknown>): string | undefined =>
  isTextOrAbsent(id) && isTextOrAbsent(key) ? (id ?? key) : undefined;

/** Whether a record is somewhere in another. */
const holds = (whole: unknown, part: unknown): boolean =>
  typeof whole === 'object' &&
  whole !== null &&
  Object.values(whole).some((value) => value === part || holds(value, part));

const ONLY_OF_PRODUCTS = ['handle', 'slug', 'variants'];
const OF_PRODUCTS = ['image', 'images', 'options', 'price'];
const OF_PARTS = ['body', 'label', 'optionValues', 'product_id', 'value'];

/**
 * Whether an item is a product of its own. Sizes, pictures and reviews may have an id, too, but belong to the product
 * around them, and most are in its data.
 */
function isProduct(item: unknown, around: unknown): boolean {
  if (!isObject(item)) return false;
  const hasSome = (names: readonly string[]) => names.some((name) => name in item);
  const id = text(item.id);
  if (!id || !around || id.includes('/Product/')) return Boolean(id);
  if (hasSome(OF_PARTS)) return false;
  return hasSome(ONLY_OF_PRODUCTS) || (hasSome(OF_PRODUCTS) && !holds(around, item));
}

/** Draws the template for one item. Expressions read the item as "$this", and by the tag of its kind. */
function RepeatedItem({ children, item }: { children: ReactNode; item: unknown }) {
  const { __type: type, dataSource, ...record } = isObject(item) ? item : {};
  const key = getProviderKey(record);
  const store = useStore(ProductSelectOption);
  const around = store === useGlobalStore() ? undefined : store.state;
  if (type === 'product') {
    return (
      <ProductProvider dataSource={dataSource} key={key} product={record}>
        {children}
      </ProductProvider>
    );
  }
  if (type === 'product-group') {
    return (
      <ProductGroupProvider data={record} dataSource={dataSource} key={key}>
        {children}
      </ProductGroupProvider>
    );
  }
  const content = (
    <SelectiveContextProvider tags={PLAIN} value={item}>
      {children}
    </SelectiveContextProvider>
  );
  if (!isProduct(item, around)) return content;
  return (
    <ListedProduct key={text(record.id)} product={record}>
      {content}
    </ListedProduct>
  );
}

/** Makes the function with which a list draws a template for each of its items. */
export const makeRenderItem =
  (children: ReactNode) =>
  ({ item }: { item: unknown }) => <RepeatedItem item={item}>{children}</RepeatedItem>;
