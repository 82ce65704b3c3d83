import { AccessScopeMap } from '@offered/framework/storefront-api/accessScopes';

/** Includes all parts of a single order to which the token has access. */
export const orderFlags = (scopes: ReadonlySet<string>) => ({
  includeProductTags: scopes.has(AccessScopeMap.ProductTags),
  includeLineItems: true,
  includeProductMetadata: true,
  includeVariantMetadata: true,
});
