import { StyleSheet, View } from 'react-native';
import { getTitle } from '@/commerce/products/lookUps';
import { showsPrice } from '@/commerce/products/priceRange';
import { retryOptions } from '@/commerce/products/queries/retryOptions';
import { productIndexQuery } from '@/commerce/products/queries/useProductIndexQuery';
import { fetchProductIndex } from '@/commerce/storefront/shop';
import { Divider } from '@/components/ui/Divider';
import { PressableText } from '@/components/ui/PressableText';
import { Text } from '@/components/ui/Text/Text';
import { useLocale } from '@/core/locale/useLocale';
import { getFootwearSizeMessage } from '@/core/utilities/footwear';
import { cleanText } from '@/core/utilities/text';
import { i18n, keys } from '@/i18n/i18n';
import { useNavigator } from '@/navigation/navigator/useNavigator';
import type { CorlaProduct, ProductSwatch } from '@/records/shop/CorlaProduct';
import type { CorlaProductIndex } from '@/records/shop/CorlaProductIndex';
import { ProductBadge } from '@/screens/product/badge/ProductBadge';
import { getFinalSaleRule } from '@/screens/product/getFinalSaleRule';
import { LoyaltyPoints } from '@/screens/product/LoyaltyPoints';
import { ProductPrice } from '@/screens/product/ProductPrice';
import { parseRichText } from '@/screens/product/parseRichText';
import { ProductSizes } from '@/screens/product/sizes/ProductSizes';
import { ProductSwatches } from '@/screens/product/swatches/ProductSwatches';
import { defineQuery, useDefinedQuery } from '@/state/query/defineQuery';
import { useProductCartQty } from './useProductCartQty';

/** Describes how a product fits. */
function ProductFit({ product: { metafields, tags = [], title } }: { product: CorlaProduct }) {
  const fit =
    getFootwearSizeMessage(title, tags) || metafields?.fit_language || i18n.string(keys.pdp.standardFit);
  return (
    <Text style={{ marginVertical: 15 }} type="proxima-2xs">
      {`${i18n.string(keys.pdp.fit)} `}
      <Text fontSize={10} letterSpacing={0.5} type="proxima-xs">
        {fit}
      </Text>
    </Text>
  );
}

const getLink = ({ handle, id, title }: CorlaProductIndex) => ({ handleOrId: handle || id, title });

/** The name of a collection, and the handle or id for its path. Usually cached with the list of its products. */
const categoryQuery = defineQuery((id: string) => ({
  key: ['shopify', 'category', id],
  fetch: async () => getLink(await fetchProductIndex({ id, pageData: { limit: 1 } })),
  access: 'everybody',
  initialData: () => {
    const page = productIndexQuery({ categoryId: id }).read()?.pages[0];
    return page ? getLink(page) : undefined;
  },
  ...retryOptions,
}));

/** A link to the collection that the shopper comes from. */
function CategoryLink({ categoryId }: { categoryId: string }) {
  const { push } = useNavigator();
  const { data } = useDefinedQuery(categoryQuery(categoryId));
  // An empty line reserves the space until the name is known, so that the product's name doesn't move.
  if (!data) return <Text type="proxima-regular-2xs"> </Text>;
  const { handleOrId, title } = data;
  if (!handleOrId || !title) return null;
  return (
    <PressableText
      onPress={() => push(`/shop/pindex/${encodeURIComponent(handleOrId)}`)}
      style={{ textDecorationLine: 'underline' }}
      type="proxima-regular-2xs"
    >
      {title}
    </PressableText>
  );
}

const finalSaleMessages = { final: keys.pdp.finalSale, unopenedOnly: keys.pdp.euFinalSale };

/** The conditions for buying a product, such as a quantity limit or no returns. */
function Disclaimers({ product }: { product: CorlaProduct }) {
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

type Props = {
  product: CorlaProduct;
  categoryId?: string | number;
  /** The selected size. Defaults to the shopper's own. */
  variantId?: string;
  /** Whether the full product failed to load. */
  hasFailed: boolean;
  onSelectColor: (swatch: ProductSwatch) => unknown;
  onSelectSize: (variantId: string | undefined) => void;
};

/** A product's name and price, with the color and size selection. */
export function PDPDetails({
  product,
  categoryId,
  hasFailed,
  variantId,
  onSelectColor,
  onSelectSize,
}: Props) {
  return (
    <View>
      <View style={styles.title}>
        <ProductBadge product={product} />
        {categoryId ? <CategoryLink categoryId={String(categoryId)} /> : null}
        <Text accessibilityRole="header" letterSpacing={1.05} type="georgia-md">
          {getTitle(product.title)[0]}
        </Text>
        {showsPrice(product) && (
          <View style={styles.price}>
            <ProductPrice product={product} variantId={variantId} />
            <LoyaltyPoints product={product} variantId={variantId} />
          </View>
        )}
      </View>
      <Divider color={DIVIDER_COLOR} />
      <ProductSwatches onSwatchSelect={onSelectColor} product={product} />
      <ProductFit product={product} />
      <Divider color={DIVIDER_COLOR} style={styles.divider} />
      <ProductSizes
        hasFailed={hasFailed}
        product={product}
        selectedVariantId={variantId}
        setSelectedVariantId={onSelectSize}
      />
      <Disclaimers product={product} />
    </View>
  );
}

const DIVIDER_COLOR = '#d9d9d9';

const styles = StyleSheet.create({
  title: { paddingBottom: 16, rowGap: 12 },
  price: { rowGap: 4 },
  divider: { marginBottom: 18 },
});
