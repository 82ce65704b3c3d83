import { CachedImage } from '@platform/cachedImage';
import type { CachedImageProps } from '@platform/cachedImage.types';
import { View } from 'react-native';
import { findSeen, noteSeen } from './seenPictures';

type Props = Omit<CachedImageProps, 'placeholder' | 'source'> & { source?: CachedImageProps['source'] };

/**
 * Shows a picture from an address; an empty view without one. While the picture loads, a copy of another size that was
 * shown before takes its place: on a product's page, that of the list.
 */
export function CorlaFastImage({ onLoad, source, ...props }: Props) {
  if (!source) return <View style={props.style} />;
  const uri = typeof source === 'object' ? source.uri : undefined;
  const seen = uri && findSeen(uri);
  return (
    <CachedImage
      {...props}
      onLoad={(picture) => {
        if (uri) noteSeen(uri);
        onLoad?.(picture);
      }}
      placeholder={seen ? { uri: seen } : undefined}
      source={source}
    />
  );
}
