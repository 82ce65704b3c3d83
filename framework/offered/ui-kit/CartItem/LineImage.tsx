import { TouchableHighlightLink } from '@framework/offered/ui-kit/TouchableLink/TouchableLink';
import type { LegacyImage } from '@framework/shop-records/legacy/LegacyProduct';
import { Image, type ImageStyle, type StyleProp } from 'react-native';

type Props = {
  image: LegacyImage;
  /** Without this handler, the image cannot be pressed. */
  onPress?: () => void;
  style: StyleProp<ImageStyle>;
  title: string;
};

export const findImage = (images: readonly LegacyImage[]): LegacyImage | undefined =>
  images.find(({ uri }) => uri);

export function LineImage({ image, onPress, style, title }: Props) {
  const imageElement = <Image source={image} style={style} />;
  if (!onPress) return imageElement;
  return (
    <TouchableHighlightLink accessibilityLabel={title} onPress={onPress}>
      {imageElement}
    </TouchableHighlightLink>
  );
}
