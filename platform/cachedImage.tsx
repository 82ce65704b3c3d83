import { Image, View } from 'react-native';
import type { CachedImageProps } from './cachedImage.types';
import { toLoadableAddress } from './mediaAddress';

const fits = { center: 'none', contain: 'contain', cover: 'cover', stretch: 'fill' } as const;

/** The browser keeps loaded pictures by itself, and its own element is far lighter than the toolkit's. */
export function CachedImage({ onError, onLoad, resizeMode, source, style, ...props }: CachedImageProps) {
  const address = typeof source === 'object' && 'uri' in source ? source.uri : undefined;
  // Pictures that come with the app have no address that is known here.
  if (!address) return <Image {...props} resizeMode={resizeMode} source={source} style={style} />;
  return (
    <View {...props} style={[{ overflow: 'hidden' }, style]}>
      <img
        alt={props.accessibilityLabel ?? ''}
        decoding="async"
        draggable={false}
        onError={onError}
        onLoad={({ currentTarget }) =>
          onLoad?.({ width: currentTarget.naturalWidth, height: currentTarget.naturalHeight })
        }
        src={toLoadableAddress(address)}
        style={{
          height: '100%',
          inset: 0,
          objectFit: fits[resizeMode ?? 'cover'],
          position: 'absolute',
          width: '100%',
        }}
      />
    </View>
  );
}
