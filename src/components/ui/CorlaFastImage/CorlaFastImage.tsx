import { CachedImage } from '@platform/cachedImage';
import type { CachedImageProps } from '@platform/cachedImage.types';
import { View } from 'react-native';
import { findSeen, noteSeen } from './seenPictures';

type Props = Omit<CachedImageProps, 'placeholder' | 'source'> & { source?: CachedImageProps['source'] };

/**
 * The app's view of a picture given by address; an empty view without one. Until the picture is there it shows what the
 * device has of it: on a product's page, the copy that was seen in the list.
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
