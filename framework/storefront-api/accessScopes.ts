/** What a storefront token may read besides the open catalogue. */
export const AccessScopeMap = {
  ProductTags: 'unauthenticated_read_product_tags',
  ProductInventory: 'unauthenticated_read_product_inventory',
  ProductStoreLocations: 'unauthenticated_read_product_pickup_locations',
  CustomerTags: 'unauthenticated_read_customer_tags',
  SellingPlans: 'unauthenticated_read_selling_plans',
} as const;

/** Parts of a listed product that are read only when they are asked for. */
export const ProductIndexExpansions = ['inventory', 'metadata', 'options', 'tags', 'variants'] as const;
