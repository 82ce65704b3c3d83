import { View } from 'react-native';
import { transformMetaobjectsData } from '@/commerce/storefront/transformMetaobjectsData';
import { Divider } from '@/components/ui/Divider/Divider';
import { Text } from '@/components/ui/Text/Text';
import { i18n, keys } from '@/i18n/i18n';
import { ProductCard } from '@/screens/product/card/ProductCard';
import { useShopifyGiftBagProductsQuery } from '@/screens/product/queries/giftBagProducts';
import { useShopifyProductsQuery } from '@/screens/product/queries/useShopifyProductsQuery';
import { infiniteDataToData } from '@/state/query/infiniteDataToData';
import { createStyles, useStyles } from '@/theme/styles';
import { CorlaGiftBag } from './CorlaGiftBag';

/** The gift bags that the shop offers, whatever is in the bag already. */
export function GiftBagProductsList() {
  const { styles } = useStyles(stylesFactory);
  const { data: pages } = useShopifyGiftBagProductsQuery();
  const entries = infiniteDataToData(pages, (page) => page?.metaobjects?.edges.map(({ node }) => node)) ?? [];
  const productIds = transformMetaobjectsData<'product'>(entries).flatMap(({ product }) => product || []);
  const { data: products } = useShopifyProductsQuery({ productIds, enabled: productIds.length > 0 });
  if (!products?.length) return null;
  return (
    <View style={styles.offer}>
      <View style={styles.title}>
        <CorlaGiftBag />
        <Text accessibilityRole="header" style={styles.name} type="georgia-lg">
          {i18n.string(keys.cart.addAGiftBagSet)}
        </Text>
      </View>
      {products.map((product) => (
        <ProductCard key={product.id} product={product} />
      ))}
      <Divider style={styles.end} />
    </View>
  );
}

const stylesFactory = createStyles({
  offer: { gap: 24, paddingHorizontal: 20, paddingTop: 6 },
  title: { alignItems: 'center', columnGap: 12, flexDirection: 'row' },
  name: { flexShrink: 1 },
  end: { marginHorizontal: -20 },
});
