import { findPlaceOnScreen } from '@platform/layout/placeOnScreen';
import type { Measurable, Place } from '@platform/layout/placeOnScreen.types';
import type { ImageSourcePropType } from 'react-native';

export type GalleryImage = {
  src: ImageSourcePropType;
  /** Shown in the zoom instead of `src`. */
  zoomSrc?: ImageSourcePropType;
};

const getAddress = ({ src }: GalleryImage) =>
  typeof src === 'object' && 'uri' in src && src.uri ? src.uri : src;

/** Compares the addresses, because callers may make a new record for the same image each time they are rendered. */
export const isSameImage = (one: GalleryImage, other: GalleryImage): boolean =>
  getAddress(one) === getAddress(other);

/** The images rendered in the carousel, by index. The zoom opens from their places on the screen. */
export type ImageRefs = (Measurable | null | undefined)[];

/** Returns a `ref` function that stores an image under its index. */
export const keepReference = (references: ImageRefs, index: number) => (image: Measurable | null) => {
  references[index] = image;
};

/** Reports an image's place on the screen, or undefined if the image is not there. */
export function findPlace(
  references: ImageRefs,
  index: number,
  onPlace: (place: Place | undefined) => void,
): void {
  const image = references[index];
  if (!image) onPlace(undefined);
  else findPlaceOnScreen(image, (place) => onPlace(place.width > 0 ? place : undefined));
}
