import { useNaturalSize } from '@offered/framework/ui-kit/useNaturalSize';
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

type ImageSource = ImageURISource | number;

export type ProductItemImageProps = {
  /** The first image with a URL is shown. */
  images?: readonly ImageURISource[];
  /** Shown if no image in `images` has a URL. */
  image?: ImageSource;
  /** Without a style, a remote image fills the available width in its own aspect ratio. */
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
  const remoteSource = !renderImage && !imageStyle && typeof source === 'object' ? source : undefined;
  // The size in the product's data is used until the image has loaded, to avoid a layout shift.
  const { height, width } = useNaturalSize(remoteSource?.uri) ?? remoteSource ?? {};
  if (renderImage) return renderImage();
  if (!source) return null;
  return (
    <View style={[styles.box, imageContainerStyle]}>
      <Image
        resizeMode="contain"
        source={source}
        style={[
          styles.image,
          height && width ? [styles.fullWidth, { aspectRatio: width / height }] : undefined,
          imageStyle,
        ]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  box: { alignItems: 'center' },
  image: { marginBottom: 10 },
  fullWidth: { height: 'auto', width: '100%' },
});
