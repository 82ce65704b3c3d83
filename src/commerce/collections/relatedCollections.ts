import * as documents from '@/commerce/storefront/menus.documents';
import { getRequestContext } from '@/commerce/storefront/requestContext';
import { requestShop } from '@/commerce/storefront/storeClients';
import { extractHandle } from '@/core/utilities/urls';
import { defineQuery } from '@/state/query/defineQuery';

/** The collections that the shop lists as related, in the menu with this handle. */
export const relatedCollectionsQuery = defineQuery((handle: string | undefined) => ({
  key: ['shopify', 'related-collections', handle],
  fetch: async () => {
    if (!handle) return [];
    const variables = { handle, ...(await getRequestContext()) };
    const { menu } = await requestShop(documents.relatedCollectionsQuery, variables);
    return (menu?.items ?? []).flatMap(({ title, url }) =>
      url?.split('/').at(-2) === 'collections' ? [{ title, handle: extractHandle(url) ?? '' }] : [],
    );
  },
  access: 'everybody',
}));
