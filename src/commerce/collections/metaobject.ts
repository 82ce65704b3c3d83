import { metaobjectsShopifyDataSourcePromise } from '@/commerce/storefront/statelessDataSources';
import { defineQuery, useDefinedQuery } from '@/state/query/defineQuery';

const metaobjectQuery = defineQuery((id: string) => ({
  key: ['shopify', 'metaobject', id],
  fetch: async () => (await metaobjectsShopifyDataSourcePromise()).fetchMetaobject(id),
  access: 'everybody',
}));

type Options = { enabled?: boolean; id: string };

export const useShopifyMetaobjectQuery = ({ enabled, id }: Options) =>
  useDefinedQuery(metaobjectQuery(id), { enabled });
