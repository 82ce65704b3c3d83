import type { MetafieldFragment } from '@framework/storefront-api/fragments.generated';

type CollectionMetafield = MetafieldFragment & {
  reference?: object | null;
  references?: { nodes: readonly object[] } | null;
};

/** A collection with the fields that menus and lists of collections need. */
export type CollectionRecord = {
  id: string;
  handle: string;
  title: string;
  image?: { url: string } | null;
  /** Set for pages, since menus may show pages like collections. */
  onlineStoreUrl?: string | null;
  metafields: readonly (CollectionMetafield | null)[];
};

export const findMetafield = (
  { metafields }: Pick<CollectionRecord, 'metafields'>,
  key: string,
): CollectionMetafield | undefined => metafields.find((metafield) => metafield?.key === key) ?? undefined;
