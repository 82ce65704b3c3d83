import { Image } from 'expo-image';
import { StyleSheet } from 'react-native';
import type { CachedImageProps } from './cachedImage.types';
import { fits } from './resizeMode';

/** Loads pictures that are about to be shown. */
export async function loadPictures(addresses: string[]): Promise<void> {
  // Asked for nothing, the package never answers.
  if (addresses.length > 0) await Image.prefetch(addresses);
}

/**
 * Whether a picture lies on the phone already. The package would store it there once more, and draw that copy even after
 * the file has changed.
 */
const isLocal = (source: CachedImageProps['source']): boolean =>
  typeof source === 'number' || source?.uri?.startsWith('http') === false;

export function CachedImage(props: CachedImageProps) {
  const { onError, onLoad, resizeMode = 'cover', source, style, ...viewProps } = props;
  return (
    <Image
      {...viewProps}
      // By default, a picture that comes back into sight is unpacked anew, and its place stays empty meanwhile.
      cachePolicy={isLocal(source) ? 'memory' : 'memory-disk'}
      contentFit={fits[resizeMode]}
      onError={() => {
        // Beside a placeholder, the package tells of a missing source as a failure.
        if (source) onError?.();
      }}
      // Otherwise the placeholder would be scaled down to be completely visible.
      placeholderContentFit={fits[resizeMode]}
      onLoad={({ source: { width, height } }) => onLoad?.({ width, height })}
      source={source}
      style={StyleSheet.flatten(style)}
    />
  );
}
