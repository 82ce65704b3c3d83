import { StyleSheet, View } from 'react-native';
import { Divider } from '@/components/ui/Divider/Divider';
import { Text } from '@/components/ui/Text/Text';
import { i18n, keys } from '@/i18n/i18n';
import type { CorlaProduct } from '@/records/shop/CorlaProduct';
import { ProductCard } from '@/screens/product/card/ProductCard';
import { CorlaGiftBag } from './CorlaGiftBag';

export function GiftBagProductsList({ products }: { products: readonly CorlaProduct[] }) {
  if (!products.length) return null;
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

const styles = StyleSheet.create({
  offer: { gap: 24, paddingHorizontal: 20, paddingTop: 6 },
  title: { alignItems: 'center', columnGap: 12, flexDirection: 'row' },
  name: { flexShrink: 1 },
  end: { marginHorizontal: -20 },
});
