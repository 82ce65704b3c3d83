import { ShopifyDataSource } from '@framework/commerce-datasource';
import { fetchNodes } from '@framework/storefront-api/fetchNodes';
import { decodeId } from '@framework/storefront-api/ids';
import { transformMenuData } from '@/commerce/products/transformMenuData';
import { buildMenusQuery, collectionByHandleQuery, collectionsQuery, pageQuery } from './menus.documents';
import { metafieldsIdentifiers } from './metafields';
import { createNumberedVariables } from './numberedDocuments';
import { relatedCollectionsQuery } from './relatedCollections.documents';
import { getRequestContext } from './requestContext';

/**
 * Requests the shop's menus, and their collections and pages. The country always comes from the locale.
 */
export class MenuShopifyDataSource extends ShopifyDataSource {
  /** Loads collections, pages and articles by id, without missing ones. */
  async fetchCollections(collectionIds: readonly string[]) {
    const variables = { metafieldsIdentifiers, ...(await getRequestContext()) };
    const nodes = await fetchNodes(collectionIds.map(decodeId), (batch) =>
      this.client.request(collectionsQuery, { collectionIds: batch, ...variables }),
    );
    return nodes.filter((node) => node !== null);
  }

  async fetchCollectionByHandle(handle: string) {
    const response = await this.client.request(collectionByHandleQuery, {
      handle,
      metafieldsIdentifiers,
      ...(await getRequestContext()),
    });
    return response.collectionByHandle ?? undefined;
  }

  /** Loads menus in the given order, with `undefined` for missing ones. */
  async fetchMenus(handles: readonly string[]) {
    const response = await this.client.request(buildMenusQuery(handles.length), {
      ...createNumberedVariables('handle', handles),
      ...(await getRequestContext()),
    });
    return handles.map((_handle, index) => {
      const menu = response[`menu${index}`];
      return menu ? transformMenuData(menu) : undefined;
    });
  }

  async fetchMenu(handle: string) {
    const [menu] = await this.fetchMenus([handle]);
    return menu;
  }

  async fetchPage(id: string) {
    const variables = { id: decodeId(id), ...(await getRequestContext()) };
    const { page } = await this.client.request(pageQuery, variables);
    return page ?? undefined;
  }

  /** Loads a menu of related collections, by the menu's own handle. */
  async fetchRelatedCollections(handle: string) {
    const variables = { handle, ...(await getRequestContext()) };
    const { menu } = await this.client.request(relatedCollectionsQuery, variables);
    return menu ?? undefined;
  }
}
