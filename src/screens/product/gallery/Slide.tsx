import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CorlaFastImage } from '@/components/ui/CorlaFastImage/CorlaFastImage';
import { Pressable } from '@/components/ui/Pressable/Pressable';
import { SilentVideo } from '@/components/ui/SilentVideo/SilentVideo';
import { isVideo } from '@/core/utilities/urls';
import { i18n, keys } from '@/i18n/i18n';
import { type ProductImage, resizeShopifyImageURI } from '@/theme/imageSizing';
import type { GallerySlide } from './slides';

type Size = { width: number; height: number };

type Props = {
  slide: GallerySlide;
  size: Size;
  /** Whether it is the visible slide, and not one beside it. */
  isInView: boolean;
  isPaused: boolean;
  onVideoError: () => void;
  /** Called when the image has loaded, or has failed to. */
  onReady: () => void;
  onPress?: () => void;
};

/** One slide of a gallery, over its whole strip. */
export function Slide({
  isInView: isInSight,
  isPaused,
  onVideoError,
  onPress,
  slide: { poster, src },
  ...image
}: Props) {
  if (src.uri && isVideo(src.uri)) {
    return (
      <View style={StyleSheet.absoluteFill}>
        {poster && <Image {...image} image={poster} />}
        <Video isInView={isInSight} isPaused={isPaused} onError={onVideoError} uri={src.uri} />
      </View>
    );
  }
  return (
    <Pressable
      accessibilityLabel={i18n.string(keys.accessibility.pdpImage)}
      accessibilityRole="button"
      activeOpacity={1}
      disabled={!onPress}
      onPress={onPress}
      style={StyleSheet.absoluteFill}
    >
      <Image {...image} image={src} />
    </Pressable>
  );
}

type VideoProps = Pick<Props, 'isInView' | 'isPaused'> & { onError: () => void; uri: string };

/** The time in which a slide leaves the strip. */
const TURN_MS = 500;

/**
 * A video, which is loaded when it has to play. Its poster stands there until then, and again once the shopper has gone
 * on, since a phone has few players.
 */
function Video({ isInView: isInSight, isPaused, onError, uri }: VideoProps) {
  const isFocused = useIsFocused();
  const isPlaying = isFocused && isInSight && !isPaused;
  const [isWanted, setWanted] = useState(false);
  if (isPlaying && !isWanted) setWanted(true);
  if (!isFocused && isWanted) setWanted(false);
  useEffect(() => {
    if (isInSight) return;
    const timer = setTimeout(() => setWanted(false), TURN_MS);
    return () => clearTimeout(timer);
  }, [isInSight]);
  if (!isWanted) return null;
  return (
    <SilentVideo onError={onError} paused={!isPlaying} source={{ uri }} style={StyleSheet.absoluteFill} />
  );
}

/** The size of an image that fills the strip, with the parts that are cut off. */
function getRenderedSize({ height = 0, width = 0 }: ProductImage, strip: Size): Size {
  const scale = Math.max(strip.width / width, strip.height / height);
  return Number.isFinite(scale) ? { height: height * scale, width: width * scale } : strip;
}

type ImageProps = Pick<Props, 'onReady' | 'size'> & { image: ProductImage };

function Image({ image, onReady, size }: ImageProps) {
  const { height, width } = getRenderedSize(image, size);
  return (
    <CorlaFastImage
      onError={onReady}
      onLoad={onReady}
      resizeMode="cover"
      source={{ uri: resizeShopifyImageURI(image.uri, width, height) }}
      style={StyleSheet.absoluteFill}
    />
  );
}
