import { AccessScopeMap } from '@offered/framework/storefront-api/accessScopes';

type Names = ReadonlySet<string>;

/** Includes the optional parts of a full product to which the token has access. */
export const productFlags = (scopes: Names) => ({
  includeInventory: scopes.has(AccessScopeMap.ProductInventory),
  includeProductTags: scopes.has(AccessScopeMap.ProductTags),
  includeStoreAvailability: scopes.has(AccessScopeMap.ProductStoreLocations),
});

export const customerFlags = (scopes: Names) => ({
  includeCustomerTags: scopes.has(AccessScopeMap.CustomerTags),
});

export const cartFlags = (scopes: Names) => ({
  ...productFlags(scopes),
  ...customerFlags(scopes),
  includeSellingPlans: scopes.has(AccessScopeMap.SellingPlans),
});

/**
 * Includes the optional parts of a listed product to which the token has access and that the configuration includes.
 */
export const indexFlags = (scopes: Names, expansions: Names) => ({
  includeInventory: scopes.has(AccessScopeMap.ProductInventory) && expansions.has('inventory'),
  includeProductTags: scopes.has(AccessScopeMap.ProductTags) && expansions.has('tags'),
  includeProductMetadata: expansions.has('metadata'),
  includeProductOptions: expansions.has('options'),
  includeProductVariants: expansions.has('variants'),
});
