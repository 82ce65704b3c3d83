import { feedHandlers } from '@framework/engagement/feedHandlers';
import { CachedImage } from '@platform/media/cachedImage';
import type { CachedImageProps } from '@platform/media/cachedImage.types';
import { useState } from 'react';
import { type LayoutChangeEvent, StyleSheet, View, type ViewProps } from 'react-native';

const NO_SIZE = { height: 0, width: 0 };

/** Returns the URL of an image resized to its rendered size. Undefined until `onLayout` has reported the size. */
export function useSizedImage(uri: string | undefined, resizeMode = 'cover') {
  const [{ height, width }, setSize] = useState(NO_SIZE);
  return {
    url:
      uri && height > 0 && width > 0
        ? feedHandlers.resizeImage(uri, { height, isContained: resizeMode !== 'cover', width })
        : undefined,
    onLayout: ({ nativeEvent }: LayoutChangeEvent) => setSize(nativeEvent.layout),
  };
}

type Props = Omit<CachedImageProps, 'onLayout' | 'source'> & { source?: { readonly uri?: string } };

/** An image that is requested after layout, in the size in which it is rendered. */
export function SizedImage({ source, ...props }: Props) {
  const { onLayout, url } = useSizedImage(source?.uri, props.resizeMode);
  return <CachedImage {...props} onLayout={onLayout} source={url ? { uri: url } : undefined} />;
}

/** A background image with children on top of it. */
export const BackgroundImage = ({
  children,
  resizeMode,
  source,
  style,
  ...props
}: ViewProps & Pick<Props, 'resizeMode' | 'source'>) => (
  <View {...props} style={[styles.clipped, style]}>
    <SizedImage resizeMode={resizeMode} source={source} style={StyleSheet.absoluteFill} />
    {children}
  </View>
);

// Clips the image to the rounded corners of the view.
const styles = StyleSheet.create({ clipped: { overflow: 'hidden' } });
