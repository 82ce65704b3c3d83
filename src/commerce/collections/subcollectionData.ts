import {
  NAV_IMAGE_METAFIELD_KEY,
  SHORT_DESCIPTION_METAFIELD_KEY,
  SUBCOLLECTION_DATA_METAOBJECT_KEY,
} from '@/commerce/storefront/metafields';
import { g } from '@/core/guards/g';
import { validate } from '@/core/guards/validate';
import { type CollectionRecord, findMetafield } from './CollectionRecord';

const isMetaobject = g.object({
  fields: g.array(g.object({ key: g.string(), value: g.string().nullable() })),
});
const hasImage = g.object({
  reference: g.object({ image: g.object({ originalSrc: g.string() }) }),
});

/** Returns the image and description of a subcollection. */
export function getSubcollectionData(collection: CollectionRecord) {
  const metaobject = findMetafield(collection, SUBCOLLECTION_DATA_METAOBJECT_KEY)?.reference;
  const findField = (key: string) =>
    validate(metaobject, isMetaobject)?.fields.find((field) => field.key === key);
  return {
    image: validate(findField(NAV_IMAGE_METAFIELD_KEY), hasImage)?.reference.image.originalSrc,
    /** Rich text, for `parseRichText`. */
    shortDescription: findField(SHORT_DESCIPTION_METAFIELD_KEY)?.value ?? undefined,
  };
}
