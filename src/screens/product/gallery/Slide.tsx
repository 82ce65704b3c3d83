import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CorlaFastImage } from '@/components/ui/CorlaFastImage/CorlaFastImage';
import { Pressable } from '@/components/ui/Pressable';
import { SilentVideo } from '@/components/ui/SilentVideo';
import { isVideo } from '@/core/utilities/urls';
import { i18n, keys } from '@/i18n/i18n';
import { type ProductImage, resizeShopifyImageURI } from '@/theme/imageSizing';
import type { GallerySlide } from './slides';

type Size = { width: number; height: number };

type Props = {
  slide: GallerySlide;
  size: Size;
  /** Whether this is the visible slide, not an adjacent one. */
  isInView: boolean;
  isPaused: boolean;
  onVideoError: () => void;
  /** Called when the image has loaded or failed. */
  onReady: () => void;
  onPress: () => void;
};

/** One slide of a gallery. */
export function Slide({
  isInView,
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
        <Video isInView={isInView} isPaused={isPaused} onError={onVideoError} uri={src.uri} />
      </View>
    );
  }
  return (
    <Pressable
      accessibilityLabel={i18n.string(keys.accessibility.pdpImage)}
      accessibilityRole="button"
      activeOpacity={1}
      onPress={onPress}
      style={StyleSheet.absoluteFill}
    >
      <Image {...image} image={src} />
    </Pressable>
  );
}

type VideoProps = Pick<Props, 'isInView' | 'isPaused'> & { onError: () => void; uri: string };

/** The duration of the transition between slides. */
const TRANSITION_MS = 500;

/**
 * A video that loads when it starts to play, and unmounts after the shopper swipes away, since phones have few video
 * decoders. Until it plays, the poster is visible.
 */
function Video({ isInView, isPaused, onError, uri }: VideoProps) {
  const isFocused = useIsFocused();
  const isPlaying = isFocused && isInView && !isPaused;
  const [isMounted, setMounted] = useState(false);
  if (isPlaying && !isMounted) setMounted(true);
  if (!isFocused && isMounted) setMounted(false);
  useEffect(() => {
    if (isInView) return;
    const timer = setTimeout(() => setMounted(false), TRANSITION_MS);
    return () => clearTimeout(timer);
  }, [isInView]);
  if (!isMounted) return null;
  return (
    <SilentVideo onError={onError} paused={!isPlaying} source={{ uri }} style={StyleSheet.absoluteFill} />
  );
}

/** Returns the size of an image that covers the gallery, including the cropped parts. */
function getRenderedSize({ height = 0, width = 0 }: ProductImage, gallerySize: Size): Size {
  const scale = Math.max(gallerySize.width / width, gallerySize.height / height);
  return Number.isFinite(scale) ? { height: height * scale, width: width * scale } : gallerySize;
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
