import { StyleSheet, View } from 'react-native';
import { toMetafieldValues } from '@/commerce/products/parseMetafields';
import { readProductType } from '@/commerce/products/productRecords';
import { MediaComponent } from '@/components/ui/MediaComponent';
import type { CorlaCartItem } from '@/records/shop/CorlaCart';
import type { BadgedProduct } from '@/screens/product/badge/getProductBadge';
import { ProductBadge } from '@/screens/product/badge/ProductBadge';
import { assetsImages } from '@/theme/images/assetsImages';

const WIDTH = 132;

/** Returns the product of a line with the fields that its badge needs, which come with the bag itself. */
function getBadgeProduct({ data, tags }: CorlaCartItem): BadgedProduct | undefined {
  const product = data.merchandise?.product;
  return (
    product && {
      available: product.availableForSale,
      placeholderDisplayTag: toMetafieldValues(product.metafields).placeholder_display_tag,
      productType: readProductType(product.productType),
      tags,
    }
  );
}

/** The image of a line's variant, with the product's badge. */
export function LineImage({ item }: { item: CorlaCartItem }) {
  const badgeProduct = getBadgeProduct(item);
  return (
    <View>
      <MediaComponent
        imageWidth={WIDTH}
        placeholderSource={assetsImages.pdp.placeholder2}
        style={styles.image}
        url={item.variant?.images?.find(({ uri }) => uri)?.uri}
      />
      {badgeProduct && (
        <View style={styles.badge}>
          <ProductBadge product={badgeProduct} type="secondary" />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  image: { height: WIDTH, width: WIDTH },
  badge: { bottom: 0, left: 0, position: 'absolute' },
});
