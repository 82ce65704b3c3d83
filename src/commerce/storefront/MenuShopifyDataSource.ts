import { ShopifyDataSource } from '@framework/commerce-datasource';
import { decodeId } from '@framework/storefront-api/ids';
import { transformMenuData } from '@/commerce/products/transformMenuData';
import {
  buildMenusQuery,
  collectionByHandleQuery,
  collectionsQuery,
  localizationQuery,
  pageQuery,
} from './menus.documents';
import type {
  CollectionByHandleQuery,
  CollectionsQuery,
  LocalizationQuery,
  MenusQuery,
  PageQuery,
} from './menus.generated';
import { metafieldsIdentifiers } from './metafields';
import { relatedCollectionsQuery } from './relatedCollections.documents';
import type { MenuQuery as RelatedCollectionsQuery } from './relatedCollections.generated';
import { getRequestContext } from './requestContext';

/**
 * Requests for the shop's menus, and the collections and pages in them. Missing ones are left out. The country always
 * comes from the locale.
 */
export class MenuShopifyDataSource extends ShopifyDataSource {
  /** Collections, pages and articles by id; those that are missing are left out. */
  async fetchCollections(collectionIds: readonly string[], _country?: string) {
    const { nodes } = await this.client.request<CollectionsQuery>(collectionsQuery, {
      collectionIds: collectionIds.map(decodeId),
      metafieldsIdentifiers,
      ...(await getRequestContext()),
    });
    return nodes.filter((node) => node !== null);
  }

  async fetchCollectionByHandle(handle: string, _country?: string) {
    const answer = await this.client.request<CollectionByHandleQuery>(collectionByHandleQuery, {
      handle,
      metafieldsIdentifiers,
      ...(await getRequestContext()),
    });
    return answer.collectionByHandle ?? undefined;
  }

  async fetchCountries() {
    const { localization } = await this.client.request<LocalizationQuery>(localizationQuery);
    return localization.availableCountries;
  }

  /** Reads menus in the given order. */
  async fetchMenus(handles: readonly string[]) {
    const named = Object.fromEntries(handles.map((handle, index) => [`handle${index}`, handle]));
    const answer = await this.client.request<Record<string, MenusQuery['menu0']>>(
      buildMenusQuery(handles.length),
      { ...named, ...(await getRequestContext()) },
    );
    return handles.map((_handle, index) => {
      const menu = answer[`menu${index}`];
      return menu ? transformMenuData(menu) : undefined;
    });
  }

  async fetchMenu(handle: string, _country?: string) {
    const [menu] = await this.fetchMenus([handle]);
    return menu;
  }

  async fetchPage(id: string) {
    const { page } = await this.client.request<PageQuery>(pageQuery, { id: decodeId(id) });
    return page ?? undefined;
  }

  /** Reads the menu with the links to a collection's related ones. */
  async fetchRelatedCollections(_country: string | undefined, handle: string) {
    const variables = { handle, ...(await getRequestContext()) };
    const { menu } = await this.client.request<RelatedCollectionsQuery>(relatedCollectionsQuery, variables);
    return menu ?? undefined;
  }
}
