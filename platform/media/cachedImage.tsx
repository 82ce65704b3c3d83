import { toReachableAddress } from '@platform/network/reachableAddress';
import { Image } from 'expo-image';
import { StyleSheet } from 'react-native';
import type { CachedImageProps, PictureSource } from './cachedImage.types';
import { fits } from './resizeMode';

/** Loads pictures that are about to be shown. */
export async function loadPictures(addresses: readonly string[]): Promise<void> {
  // Asked for nothing, the package never answers.
  if (addresses.length > 0) await Image.prefetch(addresses.map(toReachableAddress));
}

/**
 * Whether a picture lies on the phone already. The package would store it there once more, and draw that copy even after
 * the file has changed.
 */
const isLocal = (source: CachedImageProps['source']): boolean =>
  typeof source === 'number' || source?.uri?.startsWith('http') === false;

const reach = (source?: PictureSource) =>
  typeof source === 'object' && source.uri ? { ...source, uri: toReachableAddress(source.uri) } : source;

export function CachedImage(props: CachedImageProps) {
  const { onError, onLoad, placeholder, resizeMode = 'cover', source, style, ...viewProps } = props;
  return (
    <Image
      {...viewProps}
      // Without any label, a browser's screen reader would tell the address.
      accessibilityLabel={viewProps.accessibilityLabel ?? ''}
      // By default, a picture that comes back into sight is unpacked anew, and its place stays empty meanwhile.
      cachePolicy={isLocal(source) ? 'memory' : 'memory-disk'}
      contentFit={fits[resizeMode]}
      draggable={false}
      // A browser would wait until a picture is nearly in sight.
      loading="eager"
      onError={() => {
        // Beside a placeholder, the package tells of a missing source as a failure.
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
