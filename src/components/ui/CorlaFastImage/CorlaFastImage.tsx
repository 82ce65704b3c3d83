import { CachedImage } from '@platform/media/cachedImage';
import type { CachedImageProps } from '@platform/media/cachedImage.types';
import { StyleSheet, View } from 'react-native';
import { getImageURIForSlot } from '@/theme/imageSizing';
import { findLoadedCopy, recordLoadedImage } from './loadedImages';

type Props = Omit<CachedImageProps, 'placeholder'>;

/** Returns the URL to request: that of a resized copy, if the view has a fixed size. */
function getResizedUri(uri: string, { resizeMode, style }: Props): string {
  const { height, width } = StyleSheet.flatten(style) ?? {};
  if (typeof height !== 'number' || typeof width !== 'number') return uri;
  return getImageURIForSlot(uri, { height, isContained: resizeMode === 'contain', width });
}

/**
 * Shows an image from a URL. While it loads, shows a copy in another size if one was loaded before, such as a list's
 * thumbnail on the product's page.
 */
export function CorlaFastImage({ onLoad, source, ...props }: Props) {
  if (!source) return <View style={props.style} />;
  const uri = typeof source === 'object' && source.uri ? getResizedUri(source.uri, props) : undefined;
  const loadedCopy = uri && findLoadedCopy(uri);
  return (
    <CachedImage
      {...props}
      onLoad={(image) => {
        if (uri) recordLoadedImage(uri);
        onLoad?.(image);
      }}
      placeholder={loadedCopy ? { uri: loadedCopy } : undefined}
      source={uri ? { uri } : source}
    />
  );
}
