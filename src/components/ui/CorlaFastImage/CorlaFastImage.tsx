import { CachedImage } from '@platform/cachedImage';
import type { CachedImageProps } from '@platform/cachedImage.types';
import { View } from 'react-native';

type Props = Omit<CachedImageProps, 'source'> & { source?: CachedImageProps['source'] };

/** The app's view of a picture given by address; an empty view without one. */
export function CorlaFastImage({ source, ...props }: Props) {
  return source ? <CachedImage source={source} {...props} /> : <View style={props.style} />;
}
