import { StyleSheet, View } from 'react-native';
import { Path, Svg, type SvgProps } from 'react-native-svg';
import { productsQuery } from '@/commerce/products/queries/productQuery';
import { defineMetaobjectsQuery } from '@/commerce/storefront/defineMetaobjectsQuery';
import { readMetaobjects } from '@/commerce/storefront/readMetaobjects';
import { Divider } from '@/components/ui/Divider';
import { Text } from '@/components/ui/Text/Text';
import { ONE_HOUR_IN_MS } from '@/core/constants';
import { i18n, keys } from '@/i18n/i18n';
import type { CorlaProduct } from '@/records/shop/CorlaProduct';
import { ProductCard } from '@/screens/product/ProductCard';
import { useDefinedPagedQuery } from '@/state/query/definePagedQuery';
import { useDefinedQuery } from '@/state/query/defineQuery';

/** The gift bags, as listed by the shop's editors. */
const giftBagProductsQuery = defineMetaobjectsQuery({
  name: 'gift-bag-products',
  type: 'gift_bag_product',
  hasVoskPrefix: false,
  access: 'everybody',
  retry: 2,
  staleTime: 6 * ONE_HOUR_IN_MS,
});

/** Returns the gift bags that the shop offers, regardless of what is in the bag. */
export function useGiftBags() {
  const list = useDefinedPagedQuery(giftBagProductsQuery());
  const productIds = readMetaobjects<'product'>(list.data).flatMap(({ product }) => product || []);
  const products = useDefinedQuery(productsQuery(productIds), { enabled: productIds.length > 0 });
  return { giftBags: products.data ?? [], isLoading: list.isLoading || products.isLoading };
}

const CorlaGiftBag = (props: SvgProps) => (
  <Svg fill="none" height={30} viewBox="0 0 30 30" width={30} {...props}>
    <Path d="M10.5 9V6.5a4.5 4.5 0 0 1 9 0V9" stroke="#000000" strokeWidth={1.6} />
    <Path d="M4.5 9h21L27 28H3L4.5 9Z" fill="#000000" />
    <Path d="M7 15h16v7H7v-7Z" fill="#FFFFFF" />
    <Path
      d="M10.6 17.7a1.2 1.2 0 1 0 0 1.9M12.8 17.45a1.2 1.2 0 1 0 .01 0M15.4 19.9v-2.5m0 1c.2-.7.7-1 1.3-1M17.9 16.2v3.7M20.1 17.45a1.2 1.2 0 1 0 .01 0m1.25-.05v2.5"
      stroke="#000000"
      strokeWidth={0.8}
    />
  </Svg>
);

export function GiftBagProductsList({ products }: { products: readonly CorlaProduct[] }) {
  if (!products.length) return null;
  return (
    <View style={styles.section}>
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

const styles = StyleSheet.create({
  section: { gap: 24, paddingHorizontal: 20, paddingTop: 6 },
  title: { alignItems: 'center', columnGap: 12, flexDirection: 'row' },
  name: { flexShrink: 1 },
  end: { marginHorizontal: -20 },
});
