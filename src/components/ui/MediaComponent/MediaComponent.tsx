import type { CachedImageProps, PictureSize } from '@platform/cachedImage.types';
import { Video } from '@platform/video';
import type { VideoProps } from '@platform/video.types';
import { useState } from 'react';
import { Image, type ImageSourcePropType, type ImageStyle, type StyleProp, View } from 'react-native';
import { CorlaFastImage } from '@/components/ui/CorlaFastImage/CorlaFastImage';
import { useScreenDimensions } from '@/components/ui/useScreenDimensions/useScreenDimensions';
import { numberGuard } from '@/core/guards/flat';
import { isVideo, validateURL } from '@/core/utilities/urls';
import { resizeProductImage } from '@/theme/imageSizing';
import { useVideoStill } from './useVideoStill';

type Props = {
  url?: string;
  /** Gives the address when `url` does not. */
  source?: { uri?: string };
  style?: StyleProp<ImageStyle>;
  /** The width at which a picture is drawn and asked for; the screen's when absent. */
  imageWidth?: number;
  /** Pixels for each point of a picture; the device's when absent. */
  scaleFactor?: number;
  /** Shows a still of a video instead of playing it. */
  paused?: boolean;
  /** Shown when there is no address to load from. */
  placeholderSource?: ImageSourcePropType;
  imageProps?: Partial<CachedImageProps>;
  videoProps?: Partial<VideoProps>;
};

/** The proportions that a style prescribes, when it is a single one that gives both sides. */
function getStyleRatio(style: StyleProp<ImageStyle>): number | undefined {
  if (!style || typeof style !== 'object' || Array.isArray(style)) return undefined;
  const { width, height } = style;
  return numberGuard(width) && numberGuard(height) ? width / height : undefined;
}

/** A picture or a silent, endless video, whichever the address names. */
export function MediaComponent(props: Props) {
  const { imageProps, imageWidth, paused = false, placeholderSource, scaleFactor, style, videoProps } = props;
  const { screenWidth } = useScreenDimensions();
  const [aspectRatio, setAspectRatio] = useState(1);
  const [isLoaded, setLoaded] = useState(false);

  const address = validateURL(props.url ?? props.source?.uri);
  const isVideoAddress = Boolean(isVideo(address));
  const still = useVideoStill(paused && isVideoAddress ? address : undefined);

  if (!address) {
    return placeholderSource ? <Image source={placeholderSource} style={style} /> : <View style={style} />;
  }
  if (isVideoAddress && !paused) {
    return <Video muted repeat resizeMode="cover" source={{ uri: address }} style={style} {...videoProps} />;
  }
  if (isVideoAddress && !still) return <View style={style} />;

  const showLoaded = (picture: PictureSize) => {
    setAspectRatio(getStyleRatio(style) ?? picture.width / picture.height);
    setLoaded(true);
    imageProps?.onLoad?.(picture);
  };
  const resized = resizeProductImage({ uri: address }, imageWidth ?? screenWidth, scaleFactor);
  const image = (
    <CorlaFastImage
      resizeMode="cover"
      source={isVideoAddress ? { uri: still } : resized.productImageResizedSource}
      style={[aspectRatio !== 0 && { aspectRatio }, !isLoaded && { opacity: 0 }, style]}
      {...imageProps}
      onLoad={showLoaded}
    />
  );
  return isVideoAddress ? image : <View style={[{ aspectRatio, width: imageWidth }, style]}>{image}</View>;
}
