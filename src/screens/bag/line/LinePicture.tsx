import { StyleSheet, View } from 'react-native';
import { MediaComponent } from '@/components/ui/MediaComponent/MediaComponent';
import type { CorlaCartItem } from '@/records/shop/CorlaCart';
import type { CorlaProduct } from '@/records/shop/CorlaProduct';
import { ProductBadge } from '@/screens/product/badge/ProductBadge';
import { assetsImages } from '@/theme/images/assetsImages';

const WIDTH = 132;

/** The picture of a line's variant, with the badge of its product. */
export function LinePicture({ item, product }: { item: CorlaCartItem; product?: CorlaProduct }) {
  return (
    <View>
      <MediaComponent
        imageWidth={WIDTH}
        placeholderSource={assetsImages.pdp.placeholder2}
        style={styles.picture}
        url={item.variant?.images?.find(({ uri }) => uri)?.uri}
      />
      {product && (
        <View style={styles.badge}>
          <ProductBadge product={product} type="secondary" />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  picture: { height: WIDTH, width: WIDTH },
  badge: { bottom: 0, left: 0, position: 'absolute' },
});
