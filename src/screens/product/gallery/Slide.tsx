import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';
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
  isPaused: boolean;
  onFilmError: () => void;
  /** Called when the picture has loaded, or has failed to. */
  onReady: () => void;
  onPress?: () => void;
};

/** One slide of a gallery, over its whole strip. */
export function Slide({ isPaused, onFilmError, onPress, slide: { poster, src }, ...picture }: Props) {
  if (src.uri && isVideo(src.uri)) {
    return (
      <View style={StyleSheet.absoluteFill}>
        {poster && <Picture {...picture} image={poster} />}
        <Film isPaused={isPaused} onError={onFilmError} uri={src.uri} />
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

type FilmProps = { isPaused: boolean; onError: () => void; uri: string };

/** A film, which is loaded when it first has to play. Its poster stands there until then. */
function Film({ isPaused, onError, uri }: FilmProps) {
  const isStanding = !useIsFocused() || isPaused;
  const [isWanted, setWanted] = useState(false);
  if (!isStanding && !isWanted) setWanted(true);
  if (!isWanted) return null;
  return (
    <SilentVideo onError={onError} paused={isStanding} source={{ uri }} style={StyleSheet.absoluteFill} />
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
