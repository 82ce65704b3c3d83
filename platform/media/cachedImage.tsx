import { toReachableUrl } from '@platform/network/reachableUrl';
import { Image } from 'expo-image';
import { StyleSheet } from 'react-native';
import type { CachedImageProps, ImageSource } from './cachedImage.types';
import { fits } from './resizeMode';

/** Preloads images that are about to be shown. */
export async function preloadImages(addresses: readonly string[]): Promise<void> {
  // Without a source, the package never calls back.
  if (addresses.length > 0) await Image.prefetch(addresses.map(toReachableUrl));
}

/**
 * Returns whether an image is already on the phone. The package would cache a second copy, and go on showing that even
 * after the file has changed.
 */
const isLocal = (source: CachedImageProps['source']): boolean =>
  typeof source === 'number' || source?.uri?.startsWith('http') === false;

const reach = (source?: ImageSource) =>
  typeof source === 'object' && source.uri ? { ...source, uri: toReachableUrl(source.uri) } : source;

export function CachedImage(props: CachedImageProps) {
  const { onError, onLoad, placeholder, resizeMode = 'cover', source, style, ...viewProps } = props;
  return (
    <Image
      {...viewProps}
      // Without a label, a browser's screen reader would read the URL.
      accessibilityLabel={viewProps.accessibilityLabel ?? ''}
      // By default, an image that comes back into view is decoded again, and its place stays empty meanwhile.
      cachePolicy={isLocal(source) ? 'memory' : 'memory-disk'}
      contentFit={fits[resizeMode]}
      draggable={false}
      // With "lazy", browsers wait until an image is nearly in view.
      loading="eager"
      onError={() => {
        // With a placeholder, the package reports a missing source as an error.
        if (source) onError?.();
      }}
      placeholder={reach(placeholder)}
      // Otherwise the placeholder would be scaled down to be completely visible.
      placeholderContentFit={fits[resizeMode]}
      onLoad={({ source: { width, height } }) => onLoad?.({ width, height })}
      source={reach(source)}
      style={StyleSheet.flatten(style)}
    />
  );
}
