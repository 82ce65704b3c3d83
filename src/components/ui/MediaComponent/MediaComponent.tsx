import type { CachedImageProps, ImageSize } from '@platform/media/cachedImage.types';
import { useVideoThumbnail } from '@platform/media/useVideoThumbnail';
import type { VideoProps } from '@platform/media/video.types';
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
import { SilentVideo } from '@/components/ui/SilentVideo/SilentVideo';
import { useScreenDimensions } from '@/components/ui/useScreenDimensions/useScreenDimensions';
import { isVideo, validateURL } from '@/core/utilities/urls';
import { resizeShopifyImageURI } from '@/theme/imageSizing';

type Props = {
  url?: string;
  /** The address, if `url` is missing. */
  source?: { uri?: string };
  style?: StyleProp<ImageStyle>;
  /** The width of an image, in which it is also requested; by default the screen's. */
  imageWidth?: number;
  /** Pixels per layout point of an image; by default the device's. */
  scaleFactor?: number;
  /** Shows a still of a video instead of playing it. */
  paused?: boolean;
  /** Shown when there is no address to load from. */
  placeholderSource?: ImageSourcePropType;
  imageProps?: Partial<CachedImageProps>;
  videoProps?: Partial<VideoProps>;
};

/**
 * Whether a style leaves out a side, which the image's proportions then decide. With both sides given, Android would
 * prefer the proportions to the width.
 */
function leavesSide(style: StyleProp<ImageStyle>): boolean {
  const { height, width } = StyleSheet.flatten(style) ?? {};
  return height === undefined || width === undefined;
}

/** Shows an image, or plays a video without sound in a loop, depending on the address. */
export function MediaComponent(props: Props) {
  const { imageProps, imageWidth, paused = false, placeholderSource, scaleFactor, style, videoProps } = props;
  const { screenWidth } = useScreenDimensions();
  const [imageRatio, setImageRatio] = useState(1);
  const [isLoaded, setLoaded] = useState(false);

  const url = validateURL(props.url ?? props.source?.uri);
  const isVideoAddress = Boolean(isVideo(url));
  const still = useVideoThumbnail(paused && isVideoAddress ? url : undefined);

  if (!url) {
    return placeholderSource ? <Image source={placeholderSource} style={style} /> : <View style={style} />;
  }
  if (isVideoAddress && !paused) {
    return <SilentVideo source={{ uri: url }} style={style} {...videoProps} />;
  }
  if (isVideoAddress && !still) return <View style={style} />;

  const showLoaded = (image: ImageSize) => {
    setImageRatio(image.width / image.height);
    setLoaded(true);
    imageProps?.onLoad?.(image);
  };
  const aspectRatio = leavesSide(style) ? imageRatio || undefined : undefined;
  const side = imageWidth ?? screenWidth;
  const uri = isVideoAddress ? still : resizeShopifyImageURI(url, side, side, scaleFactor);
  const image = (
    <CorlaFastImage
      resizeMode="cover"
      source={{ uri }}
      style={[{ aspectRatio }, !isLoaded && { opacity: 0 }, style]}
      {...imageProps}
      onLoad={showLoaded}
    />
  );
  return isVideoAddress ? image : <View style={[{ aspectRatio, width: imageWidth }, style]}>{image}</View>;
}
