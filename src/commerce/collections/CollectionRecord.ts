import type { MetafieldFragment } from '@/records/shop/Metafield';

type CollectionMetafield = MetafieldFragment & {
  reference?: object | null;
  references?: { nodes: readonly object[] } | null;
};

/** A collection as menus and lists of collections show it. */
export type CollectionRecord = {
  id: string;
  handle: string;
  title: string;
  image?: { url: string } | null;
  /** Of a page, which menus may show as they do a collection. */
  onlineStoreUrl?: string | null;
  metafields: readonly (CollectionMetafield | null)[];
};

export const findMetafield = (
  { metafields }: Pick<CollectionRecord, 'metafields'>,
  key: string,
): CollectionMetafield | undefined => metafields.find((metafield) => metafield?.key === key) ?? undefined;
