import { getHash } from '@services/seed/hash';
import { getUrl, type SeedImage } from '@services/seed/images';
import type { ImageTransformedSrcArgs, ImageUrlArgs } from '@shopify/hydrogen-react/storefront-api-types';
import type { RequestContext } from '../context';
import { getId } from '../store';

type Size = { maxWidth?: number | null; maxHeight?: number | null; scale?: number | null };

/** Returns an image's URL. If a size is requested, the URL ends with it, as on the shop's image host. */
function getSizedUrl(image: SeedImage, { maxWidth, maxHeight, scale }: Size = {}): string {
  if (!maxWidth && !maxHeight) return getUrl(image);
  const formatLength = (length: number | null | undefined) => (length ? String(length * (scale ?? 1)) : '');
  return getUrl({
    path: image.path.replace(/(\.\w+)$/, `_${formatLength(maxWidth)}x${formatLength(maxHeight)}$1`),
  });
}

export function imageNode({ store }: RequestContext, image: SeedImage) {
  const url = getUrl(image);
  return {
    id: getId(store, 'ImageSource', getHash(image.path) % 1_000_000),
    altText: image.alt || null,
    width: image.width,
    height: image.height,
    url: ({ transform }: Partial<ImageUrlArgs>) => getSizedUrl(image, transform ?? {}),
    src: url,
    originalSrc: url,
    transformedSrc: (size: Partial<ImageTransformedSrcArgs>) => getSizedUrl(image, size),
  };
}

/** The heights in which a video is available, the largest first. */
const VIDEO_HEIGHTS = [1080, 720, 480, 360];

export const videoNode = (context: RequestContext, video: SeedImage, thumbnail: SeedImage) => ({
  __typename: 'Video',
  id: getId(context.store, 'Video', getHash(video.path) % 1_000_000),
  alt: video.alt,
  mediaContentType: 'VIDEO',
  previewImage: imageNode(context, thumbnail),
  sources: VIDEO_HEIGHTS.map((height) => ({
    format: 'mp4',
    height,
    mimeType: 'video/mp4',
    url: getUrl(video),
    width: Math.round((video.width / video.height) * height),
  })),
});

export function mediaImageNode(context: RequestContext, image: SeedImage) {
  return {
    __typename: 'MediaImage',
    id: getId(context.store, 'MediaImage', getHash(image.path) % 1_000_000),
    alt: image.alt || null,
    mediaContentType: 'IMAGE',
    image: imageNode(context, image),
    previewImage: imageNode(context, image),
  };
}
