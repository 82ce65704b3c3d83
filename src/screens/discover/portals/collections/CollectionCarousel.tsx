import { useDeferredValue } from 'react';
import { useProductIndexQuery } from '@/commerce/products/queries/useProductIndexQuery';
import { CTAButton } from '@/components/ui/CTAButton/CTAButton';
import { useNavigator } from '@/navigation/navigator/useNavigator';
import { ProductCarousel } from '@/screens/product/carousel/ProductCarousel';
import { infiniteDataToData } from '@/state/query/infiniteDataToData';
import type { CollectionRow } from './collections.data';

/** The first products of a collection, and a button that opens the collection. */
export default function CollectionCarousel({ categoryId, getLabels }: CollectionRow) {
  const { push } = useNavigator();
  const { cta, subtitle, title } = getLabels();
  const { data } = useProductIndexQuery({ categoryId, pageSize: 15 });
  // Deferred, since the feed around the products may be scrolling.
  const products = infiniteDataToData(useDeferredValue(data), (page) => page?.products) ?? [];
  return (
    <ProductCarousel hidePrice noSnap products={products} subtitle={subtitle} title={title}>
      <CTAButton
        handleOnPress={() => push(`/shop/pindex/${categoryId}`)}
        style={BUTTON}
        text={cta}
        type="secondary"
      />
    </ProductCarousel>
  );
}

const BUTTON = { marginTop: 16 };
