import * as documents from '@/commerce/storefront/relatedCollections.documents';
import { getRequestContext } from '@/commerce/storefront/requestContext';
import { openShopClient } from '@/commerce/storefront/storeClients';
import { extractHandle } from '@/core/utilities/urls';
import { defineQuery, useDefinedQuery } from '@/state/query/defineQuery';

/** A link to a related collection. */
export type RelatedCollection = { title: string; handle: string };

const relatedCollectionsQuery = defineQuery((handle: string | undefined) => ({
  key: ['shopify', 'related-collections', handle],
  fetch: async () => {
    if (!handle) return undefined;
    const client = await openShopClient();
    const variables = { handle, ...(await getRequestContext()) };
    const { menu } = await client.request(documents.relatedCollectionsQuery, variables);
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
