/** The optional access scopes of a storefront token. */
export const AccessScopeMap = {
  ProductTags: 'unauthenticated_read_product_tags',
  ProductInventory: 'unauthenticated_read_product_inventory',
  ProductStoreLocations: 'unauthenticated_read_product_pickup_locations',
  CustomerTags: 'unauthenticated_read_customer_tags',
  SellingPlans: 'unauthenticated_read_selling_plans',
} as const;
