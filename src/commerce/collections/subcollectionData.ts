import {
  NAV_IMAGE_METAFIELD_KEY,
  SHORT_DESCIPTION_METAFIELD_KEY,
  SUBCOLLECTION_DATA_METAOBJECT_KEY,
} from '@/commerce/storefront/metafields';
import { g } from '@/core/guards/g';
import { validate } from '@/core/guards/validate';
import { type CollectionRecord, findMetafield } from './CollectionRecord';

const isRecord = g.object({
  fields: g.array(g.object({ key: g.string(), value: g.string().nullable() })),
});
const hasImage = g.object({
  reference: g.object({ image: g.object({ originalSrc: g.string() }) }),
});

/** Returns the image and description of a collection that is shown below another one. */
export function getSubcollectionData(collection: CollectionRecord) {
  const record = findMetafield(collection, SUBCOLLECTION_DATA_METAOBJECT_KEY)?.reference;
  const find = (key: string) => validate(record, isRecord)?.fields.find((field) => field.key === key);
  return {
    image: validate(find(NAV_IMAGE_METAFIELD_KEY), hasImage)?.reference.image.originalSrc,
    /** Rich text, for `parseRichText`. */
    shortDescription: find(SHORT_DESCIPTION_METAFIELD_KEY)?.value ?? undefined,
  };
}
