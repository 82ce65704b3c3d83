import type { ImageSize } from '@platform/media/cachedImage.types';

/** Where an image is rendered, in points: it fills the place or, if `isWhole`, fits into it. */
export type ImagePlace = ImageSize & { isWhole: boolean };

type GetSized = (url: string, place: ImagePlace) => string;

let getSized: GetSized = (url) => url;

/** The URL of a copy of an image that is as large as its place. Not all hosts have such copies. */
export const getSizedImage: GetSized = (url, place) => getSized(url, place);

export function registerImageSizes(ofApp: GetSized): void {
  getSized = ofApp;
}
