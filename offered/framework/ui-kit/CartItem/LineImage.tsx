import type { CommerceImage } from '@framework/shop-records/CommerceProduct';
import { TouchableHighlightLink } from '@offered/framework/ui-kit/TouchableLink/TouchableLink';
import { Image, type ImageStyle, type StyleProp } from 'react-native';

type Props = {
  image: CommerceImage;
  /** Without this handler, the image cannot be pressed. */
  onPress?: () => void;
  style: StyleProp<ImageStyle>;
  title: string;
};

export const findImage = (images: readonly CommerceImage[]): CommerceImage | undefined =>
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
