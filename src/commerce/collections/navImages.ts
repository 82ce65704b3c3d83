import { PixelRatio } from 'react-native';
import { NAV_IMAGE_METAFIELD_KEY, NAV_IMAGES_METAFIELD_KEY } from '@/commerce/storefront/metafields';
import { g } from '@/core/guards/g';
import { validate } from '@/core/guards/validate';
import { type CollectionRecord, findMetafield } from './CollectionRecord';

/** Image pixels per layout point. */
export const IMAGE_SCALE_FACTOR = Math.max(PixelRatio.get(), 2);

const isImage = g.object({ image: g.object({ originalSrc: g.string() }) });
const isImageList = g.array(isImage);

/** Parses the image number in a menu title: 3 for "3-Featured", `NaN` without a number. */
export const parseImageIndex = (title: string | null | undefined): number =>
  Number(/(\d+)-Featured/.exec(title ?? '')?.[1]);

/** Returns an image from the collection's list, counted from 1; by default the first. */
function getListedImage(collection: CollectionRecord, index: number | undefined): string | undefined {
  const references = findMetafield(collection, NAV_IMAGES_METAFIELD_KEY)?.references;
  return validate(references?.nodes, isImageList)?.[(index || 1) - 1]?.image.originalSrc;
}

const getSingleImage = (collection: CollectionRecord): string | undefined =>
  validate(findMetafield(collection, NAV_IMAGE_METAFIELD_KEY)?.reference, isImage)?.image.originalSrc;

/** Returns the image of a collection outside of menus. */
export const getCollectionImage = (collection: CollectionRecord): string | undefined =>
  getSingleImage(collection) ?? getListedImage(collection, 1);

type Featured = { collection: CollectionRecord; menuItem?: { title?: string } };

export const getNavImage = ({ collection, menuItem }: Featured, imageIndex?: number): string | undefined =>
  getListedImage(collection, parseImageIndex(menuItem?.title) || imageIndex) ?? getSingleImage(collection);
