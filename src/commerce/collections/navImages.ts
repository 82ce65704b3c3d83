import { PixelRatio } from 'react-native';
import { NAV_IMAGE_METAFIELD_KEY, NAV_IMAGES_METAFIELD_KEY } from '@/commerce/storefront/metafields';
import { g } from '@/core/guards/g';
import { validate } from '@/core/guards/validate';
import { type CollectionRecord, findMetafield } from './CollectionRecord';

/** The pixels for each point of a collection's picture in the menus. */
export const IMAGE_SCALE_FACTOR = Math.max(PixelRatio.get(), 2);

const isPicture = g.object({ image: g.object({ originalSrc: g.string() }) });
const isPictureList = g.array(isPicture);

/** "3-Featured" in a title asks for the third picture; not a number where a title asks for none. */
export const parseImageIndex = (title: string | null | undefined): number =>
  Number(/(\d+)-Featured/.exec(title ?? '')?.[1]);

/** Of a collection's row of pictures the one asked for, counted from 1, or else the first. */
function getListedImage(collection: CollectionRecord, index: number | undefined): string | undefined {
  const references = findMetafield(collection, NAV_IMAGES_METAFIELD_KEY)?.references;
  return validate(references?.nodes, isPictureList)?.[(index || 1) - 1]?.image.originalSrc;
}

const getSingleImage = (collection: CollectionRecord): string | undefined =>
  validate(findMetafield(collection, NAV_IMAGE_METAFIELD_KEY)?.reference, isPicture)?.image.originalSrc;

/** The picture that stands for a collection where no menu asks for another. */
export const getOwnNavImage = (collection: CollectionRecord): string | undefined =>
  getSingleImage(collection) ?? getListedImage(collection, 1);

type Featured = { collection: CollectionRecord; menuItem?: { title?: string } };

/** The picture that a menu shows of a collection. */
export const getNavImage = ({ collection, menuItem }: Featured, imageIndex?: number): string | undefined =>
  getListedImage(collection, parseImageIndex(menuItem?.title) || imageIndex) ?? getSingleImage(collection);
