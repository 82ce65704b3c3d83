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
  /** Whether it is the slide on show, and not one beside it. */
  isInSight: boolean;
  isPaused: boolean;
  onFilmError: () => void;
  /** Called when the picture has loaded, or has failed to. */
  onReady: () => void;
  onPress?: () => void;
};

/** One slide of a gallery, over its whole strip. */
export function Slide({
  isInSight,
  isPaused,
  onFilmError,
  onPress,
  slide: { poster, src },
  ...picture
}: Props) {
  if (src.uri && isVideo(src.uri)) {
    return (
      <View style={StyleSheet.absoluteFill}>
        {poster && <Picture {...picture} image={poster} />}
        <Film isInSight={isInSight} isPaused={isPaused} onError={onFilmError} uri={src.uri} />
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
      <Picture {...picture} image={src} />
    </Pressable>
  );
}

type FilmProps = Pick<Props, 'isInSight' | 'isPaused'> & { onError: () => void; uri: string };

/** The time in which a slide leaves the strip. */
const TURN_MS = 500;

/**
 * A film, which is loaded when it has to play. Its poster stands there until then, and again once the shopper has gone
 * on, since a phone has few players.
 */
function Film({ isInSight, isPaused, onError, uri }: FilmProps) {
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

/** The size of a picture that fills the strip, with the parts that are cut off. */
function getDrawnSize({ height = 0, width = 0 }: ProductImage, strip: Size): Size {
  const scale = Math.max(strip.width / width, strip.height / height);
  return Number.isFinite(scale) ? { height: height * scale, width: width * scale } : strip;
}

type PictureProps = Pick<Props, 'onReady' | 'size'> & { image: ProductImage };

function Picture({ image, onReady, size }: PictureProps) {
  const { height, width } = getDrawnSize(image, size);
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
