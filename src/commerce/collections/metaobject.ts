import { decodeId } from '@framework/storefront-api/ids';
import * as documents from '@/commerce/storefront/metaobjects.documents';
import { getRequestContext } from '@/commerce/storefront/requestContext';
import { openShopClient } from '@/commerce/storefront/storeClients';
import { defineQuery, useDefinedQuery } from '@/state/query/defineQuery';

const metaobjectQuery = defineQuery((id: string) => ({
  key: ['shopify', 'metaobject', id],
  async fetch() {
    const client = await openShopClient();
    const { language } = await getRequestContext();
    return client.request(documents.metaobjectQuery, { id: decodeId(id), language });
  },
  access: 'everybody',
}));

type Options = { enabled?: boolean; id: string };

export const useShopifyMetaobjectQuery = ({ enabled, id }: Options) =>
  useDefinedQuery(metaobjectQuery(id), { enabled });
