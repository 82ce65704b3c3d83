import type { ImageSize } from '@platform/media/cachedImage.types';

/** The size at which an image is rendered, in points. It covers that area or, if `isWhole`, is contained in it. */
export type ImagePlace = ImageSize & { isWhole: boolean };

type GetSized = (url: string, place: ImagePlace) => string;

let getSized: GetSized = (url) => url;

/** Returns the URL of an image resized for `place`, or the original URL if the host can't resize images. */
export const getSizedImage: GetSized = (url, place) => getSized(url, place);

export function registerImageSizes(implementation: GetSized): void {
  getSized = implementation;
}
