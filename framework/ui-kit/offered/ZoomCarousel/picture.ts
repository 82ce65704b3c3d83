import { findPlaceOnScreen } from '@platform/layout/placeOnScreen';
import type { Measurable, Place } from '@platform/layout/placeOnScreen.types';
import type { ImageSourcePropType } from 'react-native';

export type Picture = {
  src: ImageSourcePropType;
  /** Shown in the zoom instead of `src`. */
  zoomSrc?: ImageSourcePropType;
};

const getAddress = ({ src }: Picture) => (typeof src === 'object' && 'uri' in src && src.uri ? src.uri : src);

/** Compares the addresses, because callers may make a new record for the same picture each time they are drawn. */
export const isSamePicture = (one: Picture, other: Picture): boolean => getAddress(one) === getAddress(other);

/** The pictures drawn in the carousel, by index. The zoom opens from their places on the screen. */
export type PictureReferences = (Measurable | null | undefined)[];

/** Returns a `ref` function that stores a picture under its index. */
export const keepReference =
  (references: PictureReferences, index: number) => (picture: Measurable | null) => {
    references[index] = picture;
  };

/** Reports a picture's place on the screen, or undefined if the picture is not there. */
export function findPlace(
  references: PictureReferences,
  index: number,
  onPlace: (place: Place | undefined) => void,
): void {
  const picture = references[index];
  if (!picture) onPlace(undefined);
  else findPlaceOnScreen(picture, (place) => onPlace(place.width > 0 ? place : undefined));
}
