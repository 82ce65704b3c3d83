import { measureOnScreen } from '@platform/layout/measureOnScreen';
import type { Measurable, ScreenRect } from '@platform/layout/measureOnScreen.types';
import type { ImageSourcePropType } from 'react-native';

export type GalleryImage = {
  src: ImageSourcePropType;
  /** Shown in the zoom instead of `src`. */
  zoomSrc?: ImageSourcePropType;
};

const getUrl = ({ src }: GalleryImage) =>
  typeof src === 'object' && 'uri' in src && src.uri ? src.uri : src;

/** Compares the URLs, because callers may create a new object for the same image on each render. */
export const isSameImage = (one: GalleryImage, other: GalleryImage): boolean => getUrl(one) === getUrl(other);

/** The images rendered in the carousel, by index. The zoom opens from their positions on the screen. */
export type ImageRefs = (Measurable | null | undefined)[];

/** Returns a `ref` function that stores an image under its index. */
export const storeReference = (references: ImageRefs, index: number) => (image: Measurable | null) => {
  references[index] = image;
};

/** Calls `onFound` with an image's position on the screen, or with undefined if the image is not mounted. */
export function findPositionOnScreen(
  references: ImageRefs,
  index: number,
  onFound: (rect: ScreenRect | undefined) => void,
): void {
  const image = references[index];
  if (!image) onFound(undefined);
  else measureOnScreen(image, (rect) => onFound(rect.width > 0 ? rect : undefined));
}
