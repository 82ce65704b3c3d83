import { StyleSheet, View } from 'react-native';
import { Loading } from '@/components/ui/Loading/Loading';
import { useScreenDimensions } from '@/components/ui/useScreenDimensions/useScreenDimensions';
import type { CorlaProduct } from '@/records/shop/CorlaProduct';
import { PIPNoResults } from '@/screens/shop/productIndex/PIPNoResults';
import { FavoriteCard } from './FavoriteCard';

const MARGIN = 6;

/** The favourite products, two in a row. */
export function MyFavoritesComponent({
  isLoading,
  products,
}: {
  isLoading: boolean;
  products: readonly CorlaProduct[];
}) {
  const { screenWidth } = useScreenDimensions();
  const width = (screenWidth - 6 * MARGIN) / 2;
  return (
    <>
      <View style={styles.grid}>
        {products.map((product) => (
          <FavoriteCard key={product.id} product={product} width={width} />
        ))}
      </View>
      {products.length === 0 && !isLoading && <PIPNoResults />}
      {isLoading && <Loading containerProps={styles.loading} />}
    </>
  );
}

const styles = StyleSheet.create({
  grid: {
    columnGap: 2 * MARGIN,
    flexDirection: 'row',
    flexWrap: 'wrap',
    paddingHorizontal: 2 * MARGIN,
    paddingTop: 12,
  },
  loading: { marginBottom: 20, marginTop: 40 },
});
