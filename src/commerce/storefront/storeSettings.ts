import { AccessScopeMap } from '@framework/storefront-api/accessScopes';
import type { ShopifyAPIConfig } from './config';
import { createStorefrontClient } from './createStorefrontClient';

/** The optional permissions that the shop's token has. */
const extraAccessScopes = [AccessScopeMap.ProductTags, AccessScopeMap.CustomerTags];

export const withClient = (entry: ShopifyAPIConfig) => ({
  ...entry,
  networkClient: createStorefrontClient(entry),
});

export const withClientAndScopes = (entry: ShopifyAPIConfig) => ({ ...withClient(entry), extraAccessScopes });
