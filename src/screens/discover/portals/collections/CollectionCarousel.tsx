import { useDeferredValue } from 'react';
import { useProductIndexQuery } from '@/commerce/products/queries/useProductIndexQuery';
import { useNavigator } from '@/navigation/navigator';
import { ProductCarousel } from '@/screens/product/carousel/ProductCarousel';
import { infiniteDataToData } from '@/state/query/infiniteDataToData';
import type { CollectionRow } from './collections.data';

/** The first products of a collection, and the way to all of them. */
export default function CollectionCarousel({ categoryId, cta, subtitle, title }: CollectionRow) {
  const { push } = useNavigator();
  const { data } = useProductIndexQuery({ categoryId, pageSize: 15 });
  // They are drawn bit by bit: the feed around them may be moving.
  const products = infiniteDataToData(useDeferredValue(data), (page) => page?.products) ?? [];
  return (
    <ProductCarousel
      bottomCategoryButtonText={cta}
      handleOnPress={() => push(`/shop/pindex/${categoryId}`)}
      hidePrice
      noSnap
      products={products}
      subtitle={subtitle}
      title={title}
    />
  );
}
