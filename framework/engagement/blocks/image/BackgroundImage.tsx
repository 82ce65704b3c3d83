import type { CachedImageProps } from '@platform/media/cachedImage.types';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { SizedImage } from './SizedImage';

type Props = ViewProps & Pick<CachedImageProps, 'resizeMode' | 'source'>;

/** A background image with children on top of it. */
export const BackgroundImage = ({ children, resizeMode, source, style, ...props }: Props) => (
  <View {...props} style={[styles.container, style]}>
    <SizedImage resizeMode={resizeMode} source={source} style={StyleSheet.absoluteFill} />
    {children}
  </View>
);

// Clips the image to the rounded corners of the view.
const styles = StyleSheet.create({ container: { overflow: 'hidden' } });
