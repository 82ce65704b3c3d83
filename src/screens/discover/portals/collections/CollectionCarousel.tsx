import { useDeferredValue } from 'react';
import { useProductIndexQuery } from '@/commerce/products/queries/useProductIndexQuery';
import { useNavigator } from '@/navigation/navigator/useNavigator';
import { ProductCarousel } from '@/screens/product/carousel/ProductCarousel';
import { infiniteDataToData } from '@/state/query/infiniteDataToData';
import type { CollectionRow } from './collections.data';

/** The portal with the first products of a collection, and a button that opens the collection. */
export default function CollectionCarousel({ categoryId, getTexts }: CollectionRow) {
  const { push } = useNavigator();
  const { cta, subtitle, title } = getTexts();
  const { data } = useProductIndexQuery({ categoryId, pageSize: 15 });
  // The products are rendered bit by bit, since the feed around them may be moving.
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
