import { feedHandlers } from '@framework/engagement/feedHandlers';
import { CachedImage } from '@platform/media/cachedImage';
import type { CachedImageProps } from '@platform/media/cachedImage.types';
import { useEffect, useState } from 'react';
import { type LayoutChangeEvent, StyleSheet, View, type ViewProps } from 'react-native';
import { forgetImage, loadImage } from './imageCache';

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

/** An image that is rendered from the device after its first download. */
export function StoredImage({ source, ...props }: Props) {
  const { onLayout, url } = useSizedImage(source?.uri, props.resizeMode);
  const [uri, setUri] = useState<string>();
  useEffect(() => {
    if (!url) return;
    let isCurrent = true;
    const show = (found: string) => isCurrent && setUri(found);
    // The image view requests a missing image again when the connection is back.
    loadImage(url, show).catch(() => show(url));
    return () => {
      isCurrent = false;
    };
  }, [url]);
  const handleError = () => {
    if (!url || uri === url) return;
    forgetImage(url);
    setUri(url);
  };
  return (
    <CachedImage {...props} onError={handleError} onLayout={onLayout} source={uri ? { uri } : undefined} />
  );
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
