import { PixelRatio } from 'react-native';
import { g } from '@/core/guards/g';
import { validate } from '@/core/guards/validate';
import { type CollectionRecord, findMetafield } from './CollectionRecord';

/** Image pixels per layout point. */
export const IMAGE_SCALE_FACTOR = Math.max(PixelRatio.get(), 2);

const isImage = g.object({ image: g.object({ originalSrc: g.string() }) });
const isImageList = g.array(isImage);

/** Parses the image number in a menu title: 3 for "3-Featured", `NaN` without a number. */
const parseImageIndex = (title: string | null | undefined): number =>
  Number(/(\d+)-Featured/.exec(title ?? '')?.[1]);

/** Returns an image from the collection's list, counted from 1; by default the first. */
function getListedImage(collection: CollectionRecord, index: number | undefined): string | undefined {
  const references = findMetafield(collection, 'nav_images')?.references;
  return validate(references?.nodes, isImageList)?.[(index || 1) - 1]?.image.originalSrc;
}

const getSingleImage = (collection: CollectionRecord): string | undefined =>
  validate(findMetafield(collection, 'nav_image')?.reference, isImage)?.image.originalSrc;

/** Returns the image of a collection outside of menus. */
export const getCollectionImage = (collection: CollectionRecord): string | undefined =>
  getSingleImage(collection) ?? getListedImage(collection, 1);

type Featured = { collection: CollectionRecord; menuItem?: { title?: string } };

export const getNavImage = ({ collection, menuItem }: Featured): string | undefined =>
  getListedImage(collection, parseImageIndex(menuItem?.title)) ?? getSingleImage(collection);

const isMetaobject = g.object({
  fields: g.array(g.object({ key: g.string(), value: g.string().nullable() })),
});
const hasImage = g.object({
  reference: g.object({ image: g.object({ originalSrc: g.string() }) }),
});

/** Returns the image and description of a subcollection. */
export function getSubcollectionData(collection: CollectionRecord) {
  const metaobject = findMetafield(collection, 'subcollection_data')?.reference;
  const findField = (key: string) =>
    validate(metaobject, isMetaobject)?.fields.find((field) => field.key === key);
  return {
    image: validate(findField('nav_image'), hasImage)?.reference.image.originalSrc,
    /** Rich text, for `parseRichText`. */
    shortDescription: findField('short_description')?.value ?? undefined,
  };
}
