import { CachedImage } from '@platform/cachedImage';
import type { CachedImageProps } from '@platform/cachedImage.types';
import { StyleSheet, View, type ViewProps } from 'react-native';

type Props = ViewProps & Pick<CachedImageProps, 'resizeMode' | 'source'>;

/** A picture that other things lie on. */
export const PictureGround = ({ children, resizeMode, source, style, ...props }: Props) => (
  <View {...props} style={[styles.ground, style]}>
    <CachedImage resizeMode={resizeMode} source={source} style={StyleSheet.absoluteFill} />
    {children}
  </View>
);

// Its corners are those of the picture.
const styles = StyleSheet.create({ ground: { overflow: 'hidden' } });
