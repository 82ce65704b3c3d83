import { CachedImage } from '@platform/media/cachedImage';
import type { CachedImageProps } from '@platform/media/cachedImage.types';
import { StyleSheet, View } from 'react-native';
import { getImageForPlace } from '@/theme/imageSizing';
import { findSeen, noteSeen } from './seenImages';

type Props = Omit<CachedImageProps, 'placeholder'>;

/** Returns the URL to request: that of a resized copy, if the view has a fixed size. */
function chooseCopy(uri: string, { resizeMode, style }: Props): string {
  const { height, width } = StyleSheet.flatten(style) ?? {};
  if (typeof height !== 'number' || typeof width !== 'number') return uri;
  return getImageForPlace(uri, { height, isWhole: resizeMode === 'contain', width });
}

/**
 * Shows an image from a URL; an empty view without one. While the image loads, shows a copy in another size if that was
 * visible before: on a product's page, the list's.
 */
export function CorlaFastImage({ onLoad, source, ...props }: Props) {
  if (!source) return <View style={props.style} />;
  const uri = typeof source === 'object' && source.uri ? chooseCopy(source.uri, props) : undefined;
  const seen = uri && findSeen(uri);
  return (
    <CachedImage
      {...props}
      onLoad={(image) => {
        if (uri) noteSeen(uri);
        onLoad?.(image);
      }}
      placeholder={seen ? { uri: seen } : undefined}
      source={uri ? { uri } : source}
    />
  );
}
