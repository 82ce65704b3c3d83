import type { AsyncState } from '@framework/app-builder/async/asyncState';
import { selectAllEntities } from '@framework/app-builder/store/entities';
import { ZoneContent } from '@framework/app-builder/zones/shared/ZoneContent';
import type { LegacyProduct } from '@framework/commerce-datasource/records/LegacyProduct';
import type { PropsWithChildren } from 'react';
import type { ProductIndexPayload } from './productIndexState';

type Props = PropsWithChildren<{
  categoryId?: string;
  /** The source of the product list, provided with each product. */
  dataSource: unknown;
  productIndex: AsyncState<ProductIndexPayload>;
}>;

/** Returns the value that expressions inside the zone can read. */
function getPublishedValue(
  { failure, payload, status }: AsyncState<ProductIndexPayload>,
  products: readonly LegacyProduct[],
  categoryId?: string,
): unknown {
  if (status === 'failure') return failure;
  if (status === 'loading') return { categoryId, loading: true, firstLoad: true };
  const isLoadingMore = status === 'loading-more';
  return { ...payload, products, loading: isLoadingMore, ...(isLoadingMore && { firstLoad: false }) };
}

/** Provides the listed products to repeaters, and the state of the list to expressions. */
export function ProductIndexProvider({ categoryId, children, dataSource, productIndex }: Props) {
  const { payload, status } = productIndex;
  const products = selectAllEntities(payload.products);
  const items = products.map((product) => ({ ...product, __type: 'product', dataSource }));
  return (
    <ZoneContent
      items={items}
      status={status}
      tags={['ProductIndexZone', status === 'loading-more' ? 'success' : status]}
      value={getPublishedValue(productIndex, products, categoryId)}
    >
      {children}
    </ZoneContent>
  );
}
