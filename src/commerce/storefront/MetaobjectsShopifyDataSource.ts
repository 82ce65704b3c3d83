import { type DataSourceConfig, ShopifyDataSource } from '@framework/commerce-datasource';
import { decodeId } from '@framework/storefront-api/ids';
import type { ShopifyAPIConfig } from './config';
import { metaobjectByHandleQuery, metaobjectQuery, metaobjectsQuery } from './metaobjects.documents';
import type { MetaobjectByHandleQuery, MetaobjectQuery, MetaobjectsQuery } from './metaobjects.generated';
import { getRequestContext } from './requestContext';

type Settings = DataSourceConfig & Pick<ShopifyAPIConfig, 'metaobjectsVoskKey'>;

/** Editorial and loyalty content. Each answer comes with its document, as the query cache takes them. */
export class MetaobjectsShopifyDataSource extends ShopifyDataSource {
  constructor(override readonly config: Settings) {
    super(config);
  }

  async fetchMetaobject(id: string) {
    return {
      data: await this.client.request<MetaobjectQuery>(metaobjectQuery, { id: decodeId(id) }),
      query: metaobjectQuery,
    };
  }

  async fetchMetaobjectByHandle(type: string, handle: string) {
    const variables = { handle: { handle, type } };
    const { metaobject } = await this.client.request<MetaobjectByHandleQuery>(
      metaobjectByHandleQuery,
      variables,
    );
    return { data: metaobject ?? undefined, query: metaobjectByHandleQuery, variables };
  }

  /** A page of one type. The loyalty back-end's own types go by a prefix, which differs from shop to shop. */
  async fetchMetaobjects(type: string, first: number, withBackendPrefix = false, after?: string) {
    const prefix = withBackendPrefix ? (this.config.metaobjectsVoskKey ?? '') : '';
    const { language } = await getRequestContext();
    const data = await this.client.request<MetaobjectsQuery>(metaobjectsQuery, {
      type: prefix + type,
      first,
      ...(after && { after }),
      language,
    });
    return { data, query: metaobjectsQuery };
  }
}
