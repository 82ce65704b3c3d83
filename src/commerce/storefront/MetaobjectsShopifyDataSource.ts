import { type DataSourceConfig, ShopifyDataSource } from '@framework/commerce-datasource';
import { decodeId } from '@framework/storefront-api/ids';
import type { ShopifyAPIConfig } from './config';
import { metaobjectByHandleQuery, metaobjectQuery, metaobjectsQuery } from './metaobjects.documents';
import { getRequestContext } from './requestContext';

type Settings = DataSourceConfig & Pick<ShopifyAPIConfig, 'metaobjectsVoskKey'>;

/** Requests the shop's metaobjects. Returns each response with its query; only the data is cached. */
export class MetaobjectsShopifyDataSource extends ShopifyDataSource {
  constructor(override readonly config: Settings) {
    super(config);
  }

  async fetchMetaobject(id: string) {
    const { language } = await getRequestContext();
    return {
      data: await this.client.request(metaobjectQuery, { id: decodeId(id), language }),
      query: metaobjectQuery,
    };
  }

  async fetchMetaobjectByHandle(type: string, handle: string) {
    const { language } = await getRequestContext();
    const variables = { handle: { handle, type }, language };
    const { metaobject } = await this.client.request(metaobjectByHandleQuery, variables);
    return { data: metaobject ?? undefined, query: metaobjectByHandleQuery, variables };
  }

  /** Loads a page of metaobjects. The types of the loyalty back-end have a prefix, which differs between shops. */
  async fetchMetaobjects(type: string, first: number, withBackendPrefix = false, after?: string) {
    const prefix = withBackendPrefix ? (this.config.metaobjectsVoskKey ?? '') : '';
    const { language } = await getRequestContext();
    const data = await this.client.request(metaobjectsQuery, {
      type: prefix + type,
      first,
      ...(after && { after }),
      language,
    });
    return { data, query: metaobjectsQuery };
  }
}
