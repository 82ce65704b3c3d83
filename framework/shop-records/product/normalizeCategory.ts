import type { CategoryFragment } from '@framework/storefront-api/fragments.generated';

/** The id of the root category, which contains the whole catalog. No collection can have this id or handle. */
export const STATIC_CATEGORY_ID = { root: '//root' } as const;

export type CommerceCategory = Omit<CategoryFragment, 'image'> & { image?: { uri: string; alt?: string } };
export type CommerceRootCategory = { id: string; title: string; categories: CommerceCategory[] };

export const normalizeCategory = ({ image, ...category }: CategoryFragment): CommerceCategory => ({
  ...category,
  image: image ? { uri: image.originalSrc, alt: image.altText ?? undefined } : undefined,
});

export const normalizeRootCategory = (categories: readonly CategoryFragment[]): CommerceRootCategory => ({
  id: STATIC_CATEGORY_ID.root,
  title: '',
  categories: categories.map(normalizeCategory),
});
