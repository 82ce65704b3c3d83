import type { LegacyCategory } from '@framework/shop-records/legacyRecords';
import type { CategoryFragment } from '../operations/responses.generated';

export const toLegacyCategory = ({
  id,
  title,
  handle,
  description,
  image,
}: CategoryFragment): LegacyCategory => ({
  id,
  title,
  handle,
  pageTitle: title,
  pageDescription: description,
  image: image ? { uri: image.originalSrc, alt: image.altText ?? undefined } : undefined,
});
