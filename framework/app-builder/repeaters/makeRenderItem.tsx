import { isObject } from '@framework/guards/isObject';
import type { ReactNode } from 'react';
import { SelectiveContextProvider } from '../dql/binding/context';
import { ProductGroupProvider } from './ProductGroupProvider';
import { ProductProvider } from './ProductProvider';

const PLAIN = ['Container'];

const isTextOrAbsent = (value: unknown): value is string | undefined =>
  value === undefined || typeof value === 'string';

/** The key of a repeated product or group. A product with another id is another one, and begins with a new store. */
const getProviderKey = ({ id, key }: Record<string, unknown>): string | undefined =>
  isTextOrAbsent(id) && isTextOrAbsent(key) ? (id ?? key) : undefined;

/** Draws the template for one item. Expressions read the item as "$this", and by the tag of its kind. */
function RepeatedItem({ children, item }: { children: ReactNode; item: unknown }) {
  const { __type: type, dataSource, ...record } = isObject(item) ? item : {};
  const key = getProviderKey(record);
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
  return (
    <SelectiveContextProvider tags={PLAIN} value={item}>
      {children}
    </SelectiveContextProvider>
  );
}

/** Makes the function with which a list draws a template for each of its items. */
export const makeRenderItem =
  (children: ReactNode) =>
  ({ item }: { item: unknown }) => <RepeatedItem item={item}>{children}</RepeatedItem>;
