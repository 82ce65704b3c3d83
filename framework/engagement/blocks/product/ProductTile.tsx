import { CachedImage } from '@framework/engagement/blocks/image/CachedImage';
import { type StyleProp, StyleSheet, Text, type TextStyle, TouchableOpacity, View } from 'react-native';
import { openProduct } from './openProduct';
import type { BlockProduct } from './products';

export type TileRecord = {
  /** A product's address begins with it, and ends in the product's id. */
  deepLinkUrl?: string;
  titleStyle?: StyleProp<TextStyle>;
  priceStyle?: StyleProp<TextStyle>;
  /** Closes the story around it. */
  onBack?: () => void;
};

type Props = TileRecord & { product: BlockProduct; width: number };

export function ProductTile({ deepLinkUrl, onBack, priceStyle, product, titleStyle, width }: Props) {
  const { name, picture, price, productId } = product;
  return (
    <TouchableOpacity
      activeOpacity={1}
      disabled={!deepLinkUrl}
      onPress={() => openProduct(`${deepLinkUrl}${productId}`, onBack)}
      style={{ width }}
    >
      <View style={styles.picture}>
        {picture && <CachedImage source={{ uri: picture }} style={StyleSheet.absoluteFill} />}
      </View>
      <View style={styles.texts}>
        <Text numberOfLines={2} style={[styles.name, titleStyle]}>
          {name}
        </Text>
        <Text style={[styles.price, priceStyle]}>{price}</Text>
      </View>
    </TouchableOpacity>
  );
}

const INK = '#1a1917';

const styles = StyleSheet.create({
  name: { color: INK, fontSize: 12, letterSpacing: 0.5 },
  picture: { aspectRatio: 0.75, backgroundColor: '#eee' },
  price: { color: INK, fontFamily: 'Arial-BoldMT', fontSize: 12, marginTop: 6 },
  texts: { height: 65, paddingHorizontal: 16, paddingTop: 10 },
});
