import { menuShopifyDataSourcePromise } from '@/commerce/storefront/statelessDataSources';
import { extractHandle } from '@/core/utilities/urls';
import { defineQuery, useDefinedQuery } from '@/state/query/defineQuery';

/** A link to a related collection. */
export type RelatedCollection = { title: string; handle: string };

const relatedCollectionsQuery = defineQuery((handle: string | undefined) => ({
  key: ['shopify', 'related-collections', handle],
  fetch: async () => {
    if (!handle) return undefined;
    const menu = await (await menuShopifyDataSourcePromise()).fetchRelatedCollections(handle);
    const items = menu?.items.flatMap(({ title, url }): RelatedCollection[] =>
      url?.split('/').at(-2) === 'collections' ? [{ title, handle: extractHandle(url) ?? '' }] : [],
    );
    return { ...menu, items: items ?? [] };
  },
  access: 'everybody',
}));

type Options = { enabled?: boolean; relatedCollectionsHandle: string | undefined };

/** Loads the collections that the shop lists as related, in the menu with this handle. */
export const useRelatedCollectionsQuery = ({ enabled = true, relatedCollectionsHandle }: Options) =>
  useDefinedQuery(relatedCollectionsQuery(relatedCollectionsHandle), {
    enabled: enabled && Boolean(relatedCollectionsHandle),
  });
