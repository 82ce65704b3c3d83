import { useDeferredValue } from 'react';
import { StyleSheet, View } from 'react-native';
import {
  RECOMMENDATIONS_COLLECTION,
  useProductIndexQuery,
} from '@/commerce/products/queries/useProductIndexQuery';
import { CTAButton } from '@/components/ui/CTAButton/CTAButton';
import { Divider } from '@/components/ui/Divider';
import { Loading } from '@/components/ui/Loading';
import { Text } from '@/components/ui/Text/Text';
import { i18n, keys } from '@/i18n/i18n';
import { getVendorPath } from '@/navigation/linking/getVendorPath';
import { useNavigator } from '@/navigation/navigator/useNavigator';
import type { CorlaProduct } from '@/records/shop/CorlaProduct';
import { ProductCarousel } from '@/screens/product/carousel/ProductCarousel';
import { useShopifyMetafieldProducts } from '@/screens/product/PDP/metafieldProducts';
import { ProductCard } from '@/screens/product/ProductCard';
import { infiniteDataToData } from '@/state/query/infiniteDataToData';

type Props = {
  /** The product that the page was opened with. All its colors have the same related products. */
  product: CorlaProduct;
  vendor?: string;
};

const MIN_COUNT = 4;

/**
 * Returns the related products that can be bought. If there are too few, the shop's default recommendations fill the
 * row. Excludes the page's own product.
 */
function useRecommendations(productId: string, relatedProducts: readonly CorlaProduct[] | undefined) {
  const isPurchasable = ({ available, id }: CorlaProduct) => available === true && id !== productId;
  const related = relatedProducts?.filter(isPurchasable) ?? [];
  const missingCount = Math.max(0, MIN_COUNT - related.length);
  const { data, isLoading } = useProductIndexQuery({
    categoryId: RECOMMENDATIONS_COLLECTION,
    enabled: relatedProducts !== undefined && missingCount > 0,
  });
  const defaultProducts = infiniteDataToData(data, (page) => page?.products) ?? [];
  const additionalProducts = defaultProducts.filter(
    (product) => isPurchasable(product) && !related.some(({ id }) => id === product.id),
  );
  return { isLoading, products: [...related, ...additionalProducts.slice(0, missingCount)] };
}

/** The products that complete an outfit, and recommendations. */
export function MoreProducts({ product, vendor }: Props) {
  const { push } = useNavigator();
  const { data, isError, isLoading } = useShopifyMetafieldProducts({ product });
  // If the request fails, default recommendations still fill the row.
  const recommended = useRecommendations(product.id, data?.relatedProducts ?? (isError ? [] : undefined));
  // Deferred, since rendering so many products at once would block touches.
  const deferredData = useDeferredValue(data);
  const deferredRecommendations = useDeferredValue(recommended.products);
  const isPending = isLoading || recommended.isLoading || recommended.products.length > 0;
  return (
    <View style={styles.sections}>
      <Section products={deferredData?.bundleProducts} title={i18n.string(keys.pdp.shopTheLook)} />
      <Section products={deferredData?.ctlProducts} title={i18n.string(keys.pdp.completeTheLook)} />
      {deferredRecommendations.length > 0 && (
        <>
          <ProductCarousel
            gap={15}
            handleOnPress={() => push(`/shop/pindex/${RECOMMENDATIONS_COLLECTION}`)}
            hasBottomButton
            products={deferredRecommendations}
            title={i18n.string(keys.pdp.recommendedForYou)}
            titleButton={i18n.string(keys.id.favorites.titleButton)}
          />
          {vendor && <SeeAllButton vendor={vendor} />}
        </>
      )}
      {!deferredRecommendations.length && isPending && <Loading containerProps={styles.loading} />}
    </View>
  );
}

function Section({ products, title }: { products?: readonly CorlaProduct[]; title: string }) {
  if (!products?.length) return null;
  return (
    <View style={styles.section}>
      <Text accessibilityRole="header" lineHeight={18} type="georgia-lg">
        {title}
      </Text>
      {products.map((product) => (
        <View key={product.id} style={styles.entry}>
          <ProductCard product={product} />
          <Divider />
        </View>
      ))}
    </View>
  );
}

function SeeAllButton({ vendor }: { vendor: string }) {
  const { push } = useNavigator();
  const path = getVendorPath(vendor);
  return (
    <CTAButton
      handleOnPress={() => path && push(path)}
      style={styles.seeAll}
      styleText={{ letterSpacing: 2 }}
      text={i18n.string(keys.pdp.seeAll, { vendor })}
      type="secondary"
    />
  );
}

const styles = StyleSheet.create({
  sections: { paddingTop: 18 },
  section: { paddingBottom: 18, paddingHorizontal: 20, rowGap: 18 },
  entry: { rowGap: 18 },
  loading: { paddingBottom: 60, paddingTop: 10 },
  seeAll: { marginBottom: 42, marginHorizontal: 20 },
});
