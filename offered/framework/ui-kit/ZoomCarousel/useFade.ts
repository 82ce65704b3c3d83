import { useEffect, useRef, useState } from 'react';
import { Animated, Easing } from 'react-native';
import { type GalleryImage, isSameImage } from './galleryImage';

const fadeIn = (opacity: Animated.Value, easing?: (value: number) => number) =>
  Animated.timing(opacity, { easing, toValue: 1, useNativeDriver: true }).start();

/** Returns the opacity of a carousel that fades in on mount and when the image on its page has been replaced. */
export function useFade(images: readonly GalleryImage[], page: number) {
  const [opacity] = useState(() => new Animated.Value(0));
  const previousImages = useRef(images);
  useEffect(() => fadeIn(opacity, Easing.in(Easing.cubic)), [opacity]);
  useEffect(() => {
    const previous = previousImages.current[page];
    const current = images[page];
    previousImages.current = images;
    if (!previous || !current || isSameImage(previous, current)) return;
    opacity.setValue(0);
    fadeIn(opacity);
  }, [images, opacity, page]);
  return opacity;
}
