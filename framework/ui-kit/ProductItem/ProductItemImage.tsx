import { useNaturalSize } from '@framework/ui-kit/images/useNaturalSize';
import type { ReactNode } from 'react';
import {
  Image,
  type ImageStyle,
  type ImageURISource,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';

type Picture = ImageURISource | number;

export type ProductItemImageProps = {
  /** The first that has an address is shown. */
  images?: readonly ImageURISource[];
  /** Shown where none of `images` has one. */
  image?: Picture;
  /** Without it, a picture from the network is as wide as its place, in its own shape. */
  imageStyle?: StyleProp<ImageStyle>;
  imageContainerStyle?: StyleProp<ViewStyle>;
  renderImage?: () => ReactNode;
};

export function ProductItemImage({
  image,
  imageContainerStyle,
  imageStyle,
  images,
  renderImage,
}: ProductItemImageProps) {
  const source = images?.find(({ uri }) => uri) ?? image;
  const remote = !renderImage && !imageStyle && typeof source === 'object' ? source : undefined;
  // Until the picture tells its size, its record may: then nothing below it has to move.
  const { height, width } = useNaturalSize(remote?.uri) ?? remote ?? {};
  if (renderImage) return renderImage();
  if (!source) return null;
  return (
    <View style={[styles.box, imageContainerStyle]}>
      <Image
        resizeMode="contain"
        source={source}
        style={[
          styles.image,
          height && width ? [styles.wide, { aspectRatio: width / height }] : undefined,
          imageStyle,
        ]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  box: { alignItems: 'center' },
  image: { marginBottom: 10 },
  wide: { height: 'auto', width: '100%' },
});
