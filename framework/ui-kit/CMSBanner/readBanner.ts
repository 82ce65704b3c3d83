import { isObject } from '@framework/guards/isObject';
import type { CMSInstance } from '@framework/ui-kit/content-slots';

const readText = (value: unknown): string | undefined => (typeof value === 'string' ? value : undefined);

function readPicture(value: unknown) {
  if (!isObject(value) || typeof value.path !== 'string') return undefined;
  const ratio = Number(value.height) / Number(value.width);
  return { path: value.path, ratio: Number.isFinite(ratio) ? ratio : undefined };
}

/** Reads a banner's link, picture and title. The picture's `ratio` is its height divided by its width. */
export const readBanner = ({
  Image: standard,
  Link: link,
  'Retina-Image': sharp,
  Title: title,
}: CMSInstance) => ({
  link: readText(link),
  picture: readPicture(sharp) ?? readPicture(standard),
  title: readText(title),
});
