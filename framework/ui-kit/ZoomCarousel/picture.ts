import { findPlaceOnScreen } from '@platform/placeOnScreen';
import type { Measurable, Place } from '@platform/placeOnScreen.types';
import type { ImageSourcePropType } from 'react-native';

export type Picture = {
  src: ImageSourcePropType;
  /** Shown in the zoom in place of `src`. */
  zoomSrc?: ImageSourcePropType;
};

const getAddress = ({ src }: Picture) => (typeof src === 'object' && 'uri' in src && src.uri ? src.uri : src);

/** Callers may write the same picture down anew each time they are drawn. */
export const isSamePicture = (one: Picture, other: Picture): boolean => getAddress(one) === getAddress(other);

/** The pictures drawn in the carousel, by their number: the zoom grows out of them. */
export type PictureReferences = (Measurable | null | undefined)[];

/** For the `ref` of a picture. */
export const keepReference =
  (references: PictureReferences, index: number) => (picture: Measurable | null) => {
    references[index] = picture;
  };

/** Tells where a picture is; nothing where there is none. */
export function findPlace(
  references: PictureReferences,
  index: number,
  tell: (place: Place | undefined) => void,
): void {
  const picture = references[index];
  if (!picture) tell(undefined);
  else findPlaceOnScreen(picture, (place) => tell(place.width > 0 ? place : undefined));
}
