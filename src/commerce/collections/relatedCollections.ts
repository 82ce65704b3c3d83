import * as documents from '@/commerce/storefront/menus.documents';
import { getRequestContext } from '@/commerce/storefront/requestContext';
import { requestShop } from '@/commerce/storefront/storeClients';
import { extractHandle } from '@/core/utilities/urls';
import { defineQuery } from '@/state/query/defineQuery';

/** A link to a related collection. */
export type RelatedCollection = { title: string; handle: string };

/** The collections that the shop lists as related, in the menu with this handle. */
export const relatedCollectionsQuery = defineQuery((handle: string | undefined) => ({
  key: ['shopify', 'related-collections', handle],
  fetch: async () => {
    if (!handle) return undefined;
    const variables = { handle, ...(await getRequestContext()) };
    const { menu } = await requestShop(documents.relatedCollectionsQuery, variables);
    const items = menu?.items.flatMap(({ title, url }): RelatedCollection[] =>
      url?.split('/').at(-2) === 'collections' ? [{ title, handle: extractHandle(url) ?? '' }] : [],
    );
    return { ...menu, items: items ?? [] };
  },
  access: 'everybody',
}));
