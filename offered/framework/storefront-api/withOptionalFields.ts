import type * as App from '@framework/storefront-api/fragments.generated';

type WithoutOptional<Product> = Omit<
  Product,
  'metafields' | 'options' | 'tags' | 'totalInventory' | 'variants'
>;

/** Adds the fields of a listed product that were not requested. The app's own requests contain all of them. */
export const withOptionalFields = (
  node: WithoutOptional<App.BasicProductFragment> & Partial<App.BasicProductFragment>,
): App.BasicProductFragment => ({
  metafields: [],
  options: [],
  tags: [],
  totalInventory: null,
  variants: { edges: [] },
  ...node,
});
