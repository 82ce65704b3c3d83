import { toLocalServiceUrl } from '@platform/network/localServiceUrl';
import { Image } from 'expo-image';
import { StyleSheet } from 'react-native';
import type { CachedImageProps, ImageSource } from './cachedImage.types';
import { objectFits } from './resizeMode';

/** Preloads images that are about to be shown. */
export async function preloadImages(urls: readonly string[]): Promise<void> {
  // Without a source, the package never calls back.
  if (urls.length > 0) await Image.prefetch(urls.map(toLocalServiceUrl));
}

/**
 * Returns whether an image is already on the phone. The package would cache a second copy, and continue to show it
 * after the file has changed.
 */
const isLocal = (source: CachedImageProps['source']): boolean =>
  typeof source === 'number' || source?.uri?.startsWith('http') === false;

const toReachableSource = (source?: ImageSource) =>
  typeof source === 'object' && source.uri ? { ...source, uri: toLocalServiceUrl(source.uri) } : source;

export function CachedImage(props: CachedImageProps) {
  const { onError, onLoad, placeholder, resizeMode = 'cover', source, style, ...viewProps } = props;
  return (
    <Image
      {...viewProps}
      // Without a label, a browser's screen reader would read the URL.
      accessibilityLabel={viewProps.accessibilityLabel ?? ''}
      // By default, an image that comes back into view is decoded again, and is blank until then.
      cachePolicy={isLocal(source) ? 'memory' : 'memory-disk'}
      contentFit={objectFits[resizeMode]}
      draggable={false}
      // With "lazy", browsers wait until an image is nearly in view.
      loading="eager"
      onError={() => {
        // With a placeholder, the package reports a missing source as an error.
        if (source) onError?.();
      }}
      placeholder={toReachableSource(placeholder)}
      // Otherwise the placeholder would be scaled down to be completely visible.
      placeholderContentFit={objectFits[resizeMode]}
      onLoad={({ source: { width, height } }) => onLoad?.({ width, height })}
      source={toReachableSource(source)}
      style={StyleSheet.flatten(style)}
    />
  );
}
