import { View } from 'react-native';
import { Text } from '@/components/ui/Text/Text';
import { PRODUCT_TAGS } from '@/core/enums/productTags';
import { REGION } from '@/core/enums/regions';
import { useLocale } from '@/core/locale/useLocale';
import { cleanText } from '@/core/utilities/text';
import { i18n, keys } from '@/i18n/i18n';
import type { CorlaProduct } from '@/records/shop/CorlaProduct';
import { readRichText } from '@/screens/product/metafields/readRichText';
import { hasTag } from '@/screens/product/PDP/hasTag';
import { useProductCartQty } from '@/screens/product/PDP/useProductCartQty';

/** What a shopper has to know before they buy a product: that it can't be returned, say. */
export function Disclaimers({ product }: { product: CorlaProduct }) {
  const locale = useLocale();
  const { quantityLimit } = useProductCartQty(product);
  const isFinalHere = locale !== undefined && locale.region !== REGION.EU;
  const own = readRichText(product.metafields?.custom_disclaimer)?.filter(Boolean) ?? [];
  const lines = [
    isFinalHere && hasTag(product, PRODUCT_TAGS.finalSale) && i18n.string(keys.pdp.finalSale),
    hasTag(product, PRODUCT_TAGS.euFinalSale) && i18n.string(keys.pdp.euFinalSale),
    quantityLimit && i18n.string(keys.pdp.quantityLimit, { count: quantityLimit }),
    own.map(cleanText).join('\n'),
  ].filter(Boolean);
  if (!lines.length) return null;
  return (
    <View style={{ paddingBottom: 18, paddingTop: 18, rowGap: 12 }}>
      {lines.map((line) => (
        <Text key={String(line)} type="proxima-2xs">
          {line}
        </Text>
      ))}
    </View>
  );
}
