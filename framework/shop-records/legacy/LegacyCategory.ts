import type { CategoryFragment } from '@framework/storefront-api/fragments.generated';

export type LegacyCategory = {
  id: string;
  title: string;
  handle: string;
  pageTitle: string;
  pageDescription: string;
  image?: { uri: string; alt?: string };
};

/** The root category, which contains all categories of a store. */
export type AllCategories = Pick<LegacyCategory, 'id' | 'title' | 'handle'> & {
  categories: LegacyCategory[];
};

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
