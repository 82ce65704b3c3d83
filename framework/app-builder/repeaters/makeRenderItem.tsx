import { isObject } from '@framework/guards/isObject';
import type { ReactNode } from 'react';
import { SelectiveContextProvider } from '../dql/binding/context';
import { ProductGroupProvider } from './ProductGroupProvider';
import { ProductProvider } from './ProductProvider';

const PLAIN = ['Container'];

const isTextOrAbsent = (value: unknown): value is string | undefined =>
  value === undefined || typeof value === 'string';

/** With another id it is another product, which begins anew. */
const getProviderKey = ({ id, key }: Record<string, unknown>): string | undefined =>
  isTextOrAbsent(id) && isTextOrAbsent(key) ? (id ?? key) : undefined;

/** The template for one item, which it reads as "$this" and by the tag of what it is. */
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

/** Draws a template for the items of a list. */
export const makeRenderItem =
  (children: ReactNode) =>
  ({ item }: { item: unknown }) => <RepeatedItem item={item}>{children}</RepeatedItem>;
