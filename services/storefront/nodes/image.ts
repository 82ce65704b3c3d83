import { hashOf } from '@services/seed/chance';
import { addressOf, type Picture } from '@services/seed/pictures';
import type { ImageTransformedSrcArgs, ImageUrlArgs } from '@shopify/hydrogen-react/storefront-api-types';
import type { Scope } from '../scope';
import { idOf } from '../store';

type Size = { maxWidth?: number | null; maxHeight?: number | null; scale?: number | null };

/** Returns a picture's address. If a size is requested, the address ends with it, as on the shop's image host. */
function sized(picture: Picture, { maxWidth, maxHeight, scale }: Size = {}): string {
  if (!maxWidth && !maxHeight) return addressOf(picture);
  const part = (length: number | null | undefined) => (length ? String(length * (scale ?? 1)) : '');
  return addressOf({ path: picture.path.replace(/(\.\w+)$/, `_${part(maxWidth)}x${part(maxHeight)}$1`) });
}

export function imageNode({ store }: Scope, picture: Picture) {
  const address = addressOf(picture);
  return {
    __typename: 'Image',
    id: idOf(store, 'ImageSource', hashOf(picture.path) % 1_000_000),
    altText: picture.alt || null,
    width: picture.width,
    height: picture.height,
    url: ({ transform }: Partial<ImageUrlArgs>) => sized(picture, transform ?? {}),
    src: address,
    originalSrc: address,
    transformedSrc: (size: Partial<ImageTransformedSrcArgs>) => sized(picture, size),
  };
}

/** The heights in which a film is available, the largest first. */
const FILM_HEIGHTS = [1080, 720, 480, 360];

export const videoNode = (scope: Scope, film: Picture, still: Picture) => ({
  __typename: 'Video',
  id: idOf(scope.store, 'Video', hashOf(film.path) % 1_000_000),
  alt: film.alt,
  mediaContentType: 'VIDEO',
  previewImage: imageNode(scope, still),
  sources: FILM_HEIGHTS.map((height) => ({
    format: 'mp4',
    height,
    mimeType: 'video/mp4',
    url: addressOf(film),
    width: Math.round((film.width / film.height) * height),
  })),
});

export function mediaImageNode(scope: Scope, picture: Picture) {
  return {
    __typename: 'MediaImage',
    id: idOf(scope.store, 'MediaImage', hashOf(picture.path) % 1_000_000),
    alt: picture.alt || null,
    mediaContentType: 'IMAGE',
    image: imageNode(scope, picture),
    previewImage: imageNode(scope, picture),
  };
}
