import { Image } from 'expo-image';
import { StyleSheet } from 'react-native';
import type { CachedImageProps } from './cachedImage.types';

export function CachedImage({ onError, onLoad, resizeMode, source, style, ...props }: CachedImageProps) {
  return (
    <Image
      {...props}
      contentFit={resizeMode}
      onError={() => onError?.()}
      // Otherwise the placeholder would be scaled down to be completely visible.
      placeholderContentFit={resizeMode}
      onLoad={({ source: { width, height } }) => onLoad?.({ width, height })}
      source={source}
      style={StyleSheet.flatten(style)}
    />
  );
}
