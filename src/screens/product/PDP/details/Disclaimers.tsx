import { View } from 'react-native';
import { Text } from '@/components/ui/Text/Text';
import { useLocale } from '@/core/locale/useLocale';
import { cleanText } from '@/core/utilities/text';
import { i18n, keys } from '@/i18n/i18n';
import type { CorlaProduct } from '@/records/shop/CorlaProduct';
import { getFinalSaleRule } from '@/screens/product/getFinalSaleRule';
import { parseRichText } from '@/screens/product/metafields/parseRichText';
import { useProductCartQty } from '@/screens/product/PDP/useProductCartQty';

const finalSaleMessages = { final: keys.pdp.finalSale, unopenedOnly: keys.pdp.euFinalSale };

/** The conditions for buying a product, such as a quantity limit or no returns. */
export function Disclaimers({ product }: { product: CorlaProduct }) {
  const finalSaleRule = getFinalSaleRule(product, useLocale()?.finalSaleRule);
  const { quantityLimit } = useProductCartQty(product);
  const customLines = parseRichText(product.metafields?.custom_disclaimer)?.filter(Boolean) ?? [];
  const lines = [
    finalSaleRule && i18n.string(finalSaleMessages[finalSaleRule]),
    quantityLimit && i18n.string(keys.pdp.quantityLimit, { count: quantityLimit }),
    customLines.map(cleanText).join('\n'),
  ].filter(Boolean);
  if (!lines.length) return null;
  return (
    <View style={{ paddingBottom: 18, paddingTop: 18, rowGap: 12 }}>
      {/* Removes duplicates: a custom disclaimer may repeat another line. */}
      {[...new Set(lines)].map((line) => (
        <Text key={String(line)} type="proxima-2xs">
          {line}
        </Text>
      ))}
    </View>
  );
}
