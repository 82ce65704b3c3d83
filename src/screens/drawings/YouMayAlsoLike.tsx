import { useInView } from '@framework/ui-kit/state/useInView';
import { type ComponentProps, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import {
  RECOMMENDATIONS_COLLECTION,
  useProductIndexQuery,
} from '@/commerce/products/queries/useProductIndexQuery';
import { ProductCarousel } from '@/screens/product/carousel/ProductCarousel';
import { infiniteDataToData } from '@/state/query/infiniteDataToData';

/**
 * A carousel of recommended products, below a drawing or a message about it. It loads only when the shopper scrolls
 * near it, since many shoppers only enter the drawing, all in the same minute.
 */
export function YouMayAlsoLike(props: Omit<ComponentProps<typeof ProductCarousel>, 'products'>) {
  const loadTrigger = useRef<View>(null);
  const [shouldLoad, setShouldLoad] = useState(false);
  const isNear = useInView(() => loadTrigger.current, !shouldLoad);
  if (isNear && !shouldLoad) setShouldLoad(true);
  const { data } = useProductIndexQuery({ categoryId: RECOMMENDATIONS_COLLECTION, enabled: shouldLoad });
  const products = infiniteDataToData(data, (page) => page?.products) ?? [];
  return (
    <View>
      <View pointerEvents="none" ref={loadTrigger} style={styles.loadTrigger} />
      <ProductCarousel {...props} products={products} />
    </View>
  );
}

const styles = StyleSheet.create({
  // Extends over the content above. Half of it must be visible for the products to load.
  loadTrigger: { bottom: 0, height: 400, position: 'absolute', width: 1 },
});
