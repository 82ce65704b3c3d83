import type { CachedImageProps, ImageSize } from '@platform/media/cachedImage.types';
import { useVideoThumbnail } from '@platform/media/useVideoThumbnail';
import { useState } from 'react';
import {
  Image,
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
  StyleSheet,
  View,
} from 'react-native';
import { CorlaFastImage } from '@/components/ui/CorlaFastImage/CorlaFastImage';
import { SilentVideo } from '@/components/ui/SilentVideo';
import { useScreenDimensions } from '@/components/ui/useScreenDimensions';
import { isVideo, validateURL } from '@/core/utilities/urls';
import { resizeShopifyImageURI } from '@/theme/imageSizing';

type Props = {
  url?: string;
  style?: StyleProp<ImageStyle>;
  /** The width of an image, in which it is also requested; by default the screen's. */
  imageWidth?: number;
  /** Image pixels per layout point; by default the device's. */
  scaleFactor?: number;
  /** Shows a thumbnail of a video instead of playing it. */
  paused?: boolean;
  /** Shown if there is no URL. */
  placeholderSource?: ImageSourcePropType;
  imageProps?: Partial<CachedImageProps>;
};

/**
 * Returns whether a style omits width or height, so that the aspect ratio is needed. With both set, Android would still
 * prefer the aspect ratio to the width.
 */
function hasFlexibleSize(style: StyleProp<ImageStyle>): boolean {
  const { height, width } = StyleSheet.flatten(style) ?? {};
  return height === undefined || width === undefined;
}

/** Shows an image, or plays a muted video in a loop, depending on the URL. */
export function MediaComponent(props: Props) {
  const { imageProps, imageWidth, paused = false, placeholderSource, scaleFactor, style } = props;
  const { screenWidth } = useScreenDimensions();
  const [imageRatio, setImageRatio] = useState(1);
  const [isLoaded, setLoaded] = useState(false);

  const url = validateURL(props.url);
  const isVideoUrl = Boolean(isVideo(url));
  const thumbnail = useVideoThumbnail(paused && isVideoUrl ? url : undefined);

  if (!url) {
    return placeholderSource ? <Image source={placeholderSource} style={style} /> : <View style={style} />;
  }
  if (isVideoUrl && !paused) {
    return <SilentVideo source={{ uri: url }} style={style} />;
  }
  if (isVideoUrl && !thumbnail) return <View style={style} />;

  const handleLoad = (image: ImageSize) => {
    setImageRatio(image.width / image.height);
    setLoaded(true);
    imageProps?.onLoad?.(image);
  };
  const aspectRatio = hasFlexibleSize(style) ? imageRatio || undefined : undefined;
  const side = imageWidth ?? screenWidth;
  const uri = isVideoUrl ? thumbnail : resizeShopifyImageURI(url, side, side, scaleFactor);
  const image = (
    <CorlaFastImage
      resizeMode="cover"
      source={{ uri }}
      style={[{ aspectRatio }, !isLoaded && { opacity: 0 }, style]}
      {...imageProps}
      onLoad={handleLoad}
    />
  );
  return isVideoUrl ? image : <View style={[{ aspectRatio, width: imageWidth }, style]}>{image}</View>;
}
