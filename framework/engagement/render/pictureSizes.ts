import type { PictureSize } from '@platform/media/cachedImage.types';

/** Where a picture is drawn, in points: it fills the place or, if `isWhole`, fits into it. */
export type PicturePlace = PictureSize & { isWhole: boolean };

type GetSized = (address: string, place: PicturePlace) => string;

let getSized: GetSized = (address) => address;

/** The address of a copy of a picture that is as large as its place. Not all hosts have such copies. */
export const getSizedPicture: GetSized = (address, place) => getSized(address, place);

export function registerPictureSizes(ofApp: GetSized): void {
  getSized = ofApp;
}
