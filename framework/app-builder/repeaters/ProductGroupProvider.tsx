import { isObject } from '@framework/guards/isObject';
import type { PropsWithChildren } from 'react';
import { SelectiveContextProvider } from '../dql/binding/context';
import { emptyArray } from '../zones/shared/emptyArray';
import { IterableProvider } from '../zones/shared/iterableContext';

const TAGS = ['ProductGroupZone', 'success'];
const NO_DATA = {};

type Props = PropsWithChildren<{ data?: Readonly<Record<string, unknown>>; dataSource?: unknown }>;

/** Lets the parts inside read a group of products, and repeat these products. */
export function ProductGroupProvider({ children, data = NO_DATA, dataSource }: Props) {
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
