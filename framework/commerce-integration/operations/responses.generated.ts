// Written by scripts/graphqlTypes/run.ts.
import type { Money } from '@framework/storefront-api/schema.generated';
import type { AddressFragment, CartApiLineFragment, CategoryFragment, DiscountApplicationFragment, FulfillmentFragment, ImageFragment, MetafieldFragment, ProductFragment, VariantFragment } from '@framework/storefront-api/fragments.generated';

export type * from '@framework/storefront-api/fragments.generated';

import type * as Types from '@framework/storefront-api/schema.generated';

export type CustomerFragment = { acceptsMarketing: boolean, createdAt: string, displayName: string, email: string | null, firstName: string | null, id: string, lastName: string | null, phone: string | null, tags?: Array<string>, updatedAt: string, metafields: Array<MetafieldFragment | null> };

export type CartApiObjectFragment = { checkoutUrl: string, createdAt: string, id: string, note: string | null, updatedAt: string, lines: { edges: Array<{ node: CartApiLineFragment }> }, attributes: Array<{ key: string, value: string | null }>, buyerIdentity: { countryCode: string | null, email: string | null, phone: string | null, customer: CustomerFragment | null }, discountCodes: Array<{ applicable: boolean, code: string }>, estimatedCost: { subtotalAmount: Money, totalAmount: Money, totalDutyAmount: Money | null, totalTaxAmount: Money | null } };

export type OrderItemFragment = { currentQuantity: number, quantity: number, title: string, customAttributes: Array<{ key: string, value: string | null }>, discountAllocations: Array<{ allocatedAmount: Money, discountApplication: DiscountApplicationFragment }>, discountedTotalPrice: Money, originalTotalPrice: Money, variant: (
    { product: ProductFragment }
    & VariantFragment
  ) | null };

export type OrderFragment = { canceledAt: string | null, currencyCode: string, customerLocale: string | null, customerUrl: string | null, edited: boolean, email: string | null, financialStatus: string | null, fulfillmentStatus: string, id: string, name: string, orderNumber: number, phone: string | null, processedAt: string, statusUrl: string, discountApplications: { edges: Array<{ cursor: string, node: DiscountApplicationFragment }> }, lineItems: { edges: Array<{ node: OrderItemFragment }> }, metafields: Array<MetafieldFragment | null>, currentSubtotalPrice: Money, currentTotalDuties: Money | null, currentTotalPrice: Money, currentTotalTax: Money, originalTotalDuties: Money | null, originalTotalPrice: Money, shippingAddress: AddressFragment | null, subtotalPriceV2: Money | null, successfulFulfillments: Array<FulfillmentFragment> | null, totalPriceV2: Money, totalRefundedV2: Money, totalShippingPriceV2: Money, totalTaxV2: Money | null };

export type BasicVariantFragment = { id: string, availableForSale: boolean, title: string, selectedOptions: Array<{ name: string, value: string }>, compareAtPriceV2: Money | null, priceV2: Money };

export type BasicProductFragment = { availableForSale: boolean, handle: string, id: string, onlineStoreUrl: string | null, productType: string, tags?: Array<string>, title: string, totalInventory?: number | null, vendor: string, images: { edges: Array<{ node: ImageFragment }> }, metafields?: Array<MetafieldFragment | null>, compareAtPriceRange: { maxVariantPrice: Money, minVariantPrice: Money }, options?: Array<{ id: string, name: string, values: Array<string> }>, priceRange: { maxVariantPrice: Money, minVariantPrice: Money }, variants?: { edges: Array<{ node: BasicVariantFragment }> } };

export type ProductIndexFragment = (
  { products: { pageInfo: { hasNextPage: boolean, hasPreviousPage: boolean }, edges: Array<{ cursor: string, node: BasicProductFragment }>, filters: Array<{ id: string, label: string, type: string, values: Array<{ id: string, label: string, count: number, input: string }> }> } }
  & CategoryFragment
);

export type CartApiBuyerIdentityUpdateMutationVariables = {
  buyerIdentity: Types.CartBuyerIdentityInput;
  cartId: string;
  country?: string | null | undefined;
  language?: string | null | undefined;
  metafieldsIdentifiers: ReadonlyArray<Types.HasMetafieldsIdentifier>;
  includeCustomerTags: boolean;
  includeInventory: boolean;
  includeProductTags: boolean;
  includeSellingPlans: boolean;
  includeStoreAvailability: boolean;
};

export type CartApiBuyerIdentityUpdateMutation = { cartBuyerIdentityUpdate: { cart: CartApiObjectFragment | null, userErrors: Array<{ code: Types.CartErrorCode | null, field: Array<string> | null, message: string }>, warnings: Array<{ code: string, message: string, target: string }> } | null };

export type CartApiDiscountCodesUpdateMutationVariables = {
  discountCodes: ReadonlyArray<string>;
  cartId: string;
  country?: string | null | undefined;
  language?: string | null | undefined;
  metafieldsIdentifiers: ReadonlyArray<Types.HasMetafieldsIdentifier>;
  includeCustomerTags: boolean;
  includeInventory: boolean;
  includeProductTags: boolean;
  includeSellingPlans: boolean;
  includeStoreAvailability: boolean;
};

export type CartApiDiscountCodesUpdateMutation = { cartDiscountCodesUpdate: { cart: CartApiObjectFragment | null, userErrors: Array<{ code: Types.CartErrorCode | null, field: Array<string> | null, message: string }>, warnings: Array<{ code: string, message: string, target: string }> } | null };

export type CartApiLinesAddMutationVariables = {
  lines: ReadonlyArray<Types.CartLineInput>;
  cartId: string;
  country?: string | null | undefined;
  language?: string | null | undefined;
  metafieldsIdentifiers: ReadonlyArray<Types.HasMetafieldsIdentifier>;
  includeCustomerTags: boolean;
  includeInventory: boolean;
  includeProductTags: boolean;
  includeSellingPlans: boolean;
  includeStoreAvailability: boolean;
};

export type CartApiLinesAddMutation = { cartLinesAdd: { cart: CartApiObjectFragment | null, userErrors: Array<{ code: Types.CartErrorCode | null, field: Array<string> | null, message: string }>, warnings: Array<{ code: string, message: string, target: string }> } | null };

export type CartApiLinesRemoveMutationVariables = {
  ids: ReadonlyArray<string>;
  cartId: string;
  country?: string | null | undefined;
  language?: string | null | undefined;
  metafieldsIdentifiers: ReadonlyArray<Types.HasMetafieldsIdentifier>;
  includeCustomerTags: boolean;
  includeInventory: boolean;
  includeProductTags: boolean;
  includeSellingPlans: boolean;
  includeStoreAvailability: boolean;
};

export type CartApiLinesRemoveMutation = { cartLinesRemove: { cart: CartApiObjectFragment | null, userErrors: Array<{ code: Types.CartErrorCode | null, field: Array<string> | null, message: string }>, warnings: Array<{ code: string, message: string, target: string }> } | null };

export type CartApiLinesUpdateMutationVariables = {
  lines: ReadonlyArray<Types.CartLineUpdateInput>;
  cartId: string;
  country?: string | null | undefined;
  language?: string | null | undefined;
  metafieldsIdentifiers: ReadonlyArray<Types.HasMetafieldsIdentifier>;
  includeCustomerTags: boolean;
  includeInventory: boolean;
  includeProductTags: boolean;
  includeSellingPlans: boolean;
  includeStoreAvailability: boolean;
};

export type CartApiLinesUpdateMutation = { cartLinesUpdate: { cart: CartApiObjectFragment | null, userErrors: Array<{ code: Types.CartErrorCode | null, field: Array<string> | null, message: string }>, warnings: Array<{ code: string, message: string, target: string }> } | null };

export type CartApiObjectCreateMutationVariables = {
  input: Types.CartInput;
  country?: string | null | undefined;
  language?: string | null | undefined;
  metafieldsIdentifiers: ReadonlyArray<Types.HasMetafieldsIdentifier>;
  includeCustomerTags: boolean;
  includeInventory: boolean;
  includeProductTags: boolean;
  includeSellingPlans: boolean;
  includeStoreAvailability: boolean;
};

export type CartApiObjectCreateMutation = { cartCreate: { cart: CartApiObjectFragment | null, userErrors: Array<{ code: Types.CartErrorCode | null, field: Array<string> | null, message: string }>, warnings: Array<{ code: string, message: string, target: string }> } | null };

export type AllCategoriesQueryVariables = {
  country?: string | null | undefined;
  language?: string | null | undefined;
  metafieldsIdentifiers: ReadonlyArray<Types.HasMetafieldsIdentifier>;
  after?: string | null | undefined;
  first?: number | null | undefined;
};

export type AllCategoriesQuery = { collections: { pageInfo: { hasNextPage: boolean }, edges: Array<{ cursor: string, node: CategoryFragment }> } };

export type CartApiObjectByIdQueryVariables = {
  id: string;
  country?: string | null | undefined;
  language?: string | null | undefined;
  metafieldsIdentifiers: ReadonlyArray<Types.HasMetafieldsIdentifier>;
  includeCustomerTags: boolean;
  includeInventory: boolean;
  includeProductTags: boolean;
  includeSellingPlans: boolean;
  includeStoreAvailability: boolean;
};

export type CartApiObjectByIdQuery = { cart: CartApiObjectFragment | null };

export type CategoryQueryVariables = {
  id?: string | null | undefined;
  handle?: string | null | undefined;
  country?: string | null | undefined;
  language?: string | null | undefined;
  metafieldsIdentifiers: ReadonlyArray<Types.HasMetafieldsIdentifier>;
};

export type CategoryQuery = { collection: (
    { __typename: 'Collection' }
    & CategoryFragment
  ) | null };

export type CustomerOrderHistoryQueryVariables = {
  customerAccessToken: string;
  country?: string | null | undefined;
  language?: string | null | undefined;
  metafieldsIdentifiers: ReadonlyArray<Types.HasMetafieldsIdentifier>;
  includeInventory: boolean;
  includeProductTags: boolean;
  includeStoreAvailability: boolean;
  after?: string | null | undefined;
  first?: number | null | undefined;
};

export type CustomerOrderHistoryQuery = { customer: { firstName: string | null, lastName: string | null, orders: { pageInfo: { hasNextPage: boolean }, edges: Array<{ cursor: string, node: OrderFragment }> } } | null };

export type OrderDetailsByIdQueryVariables = {
  id: string;
  country?: string | null | undefined;
  language?: string | null | undefined;
  metafieldsIdentifiers: ReadonlyArray<Types.HasMetafieldsIdentifier>;
  includeInventory: boolean;
  includeProductTags: boolean;
  includeStoreAvailability: boolean;
};

export type OrderDetailsByIdQuery = { node:
    | { __typename: 'Article' }
    | { __typename: 'Collection' }
    | (
      { __typename: 'Order' }
      & OrderFragment
    )
    | { __typename: 'Page' }
    | { __typename: 'Product' }
    | { __typename: 'ProductVariant' }
   | null };

export type ProductQueryVariables = {
  id?: string | null | undefined;
  handle?: string | null | undefined;
  country?: string | null | undefined;
  language?: string | null | undefined;
  metafieldsIdentifiers: ReadonlyArray<Types.HasMetafieldsIdentifier>;
  includeInventory: boolean;
  includeProductTags: boolean;
  includeStoreAvailability: boolean;
};

export type ProductQuery = { product: (
    { __typename: 'Product' }
    & ProductFragment
  ) | null };

export type ProductVariantsQueryVariables = {
  id: string;
  country?: string | null | undefined;
  language?: string | null | undefined;
  metafieldsIdentifiers: ReadonlyArray<Types.HasMetafieldsIdentifier>;
  includeInventory: boolean;
  includeStoreAvailability: boolean;
  after?: string | null | undefined;
};

export type ProductVariantsQuery = { product: { variants: { pageInfo: { hasNextPage: boolean, hasPreviousPage: boolean }, edges: Array<{ cursor: string, node: VariantFragment }> } } | null };

export type ProductsByIdsQueryVariables = {
  ids: ReadonlyArray<string>;
  country?: string | null | undefined;
  language?: string | null | undefined;
  metafieldsIdentifiers: ReadonlyArray<Types.HasMetafieldsIdentifier>;
  includeInventory: boolean;
  includeProductMetadata: boolean;
  includeProductOptions: boolean;
  includeProductTags: boolean;
  includeProductVariants: boolean;
};

export type ProductsByIdsQuery = { nodes: Array<
    | { __typename: 'Article' }
    | { __typename: 'Collection' }
    | { __typename: 'Order' }
    | { __typename: 'Page' }
    | (
      { __typename: 'Product' }
      & BasicProductFragment
    )
    | { __typename: 'ProductVariant' }
   | null> };

export type ProductIndexQueryVariables = {
  id?: string | null | undefined;
  handle?: string | null | undefined;
  sortKey?: Types.ProductCollectionSortKeys | null | undefined;
  country?: string | null | undefined;
  language?: string | null | undefined;
  metafieldsIdentifiers: ReadonlyArray<Types.HasMetafieldsIdentifier>;
  includeInventory: boolean;
  includeProductMetadata: boolean;
  includeProductOptions: boolean;
  includeProductTags: boolean;
  includeProductVariants: boolean;
  after?: string | null | undefined;
  before?: string | null | undefined;
  first?: number | null | undefined;
  last?: number | null | undefined;
  reverse?: boolean | null | undefined;
  filters?: ReadonlyArray<Types.ProductFilter> | null | undefined;
};

export type ProductIndexQuery = { collection: (
    { __typename: 'Collection' }
    & ProductIndexFragment
  ) | null };

export type SearchQueryVariables = {
  sortKey?: Types.ProductSortKeys | null | undefined;
  query?: string | null | undefined;
  country?: string | null | undefined;
  language?: string | null | undefined;
  metafieldsIdentifiers: ReadonlyArray<Types.HasMetafieldsIdentifier>;
  includeInventory: boolean;
  includeProductTags: boolean;
  includeStoreAvailability: boolean;
  after?: string | null | undefined;
  before?: string | null | undefined;
  first?: number | null | undefined;
  last?: number | null | undefined;
  reverse?: boolean | null | undefined;
};

export type SearchQuery = { products: { pageInfo: { hasNextPage: boolean, hasPreviousPage: boolean }, edges: Array<{ cursor: string, node: ProductFragment }> } };

export type Operations = {
  cartApiBuyerIdentityUpdate: { variables: CartApiBuyerIdentityUpdateMutationVariables, answer: CartApiBuyerIdentityUpdateMutation };
  cartApiDiscountCodesUpdate: { variables: CartApiDiscountCodesUpdateMutationVariables, answer: CartApiDiscountCodesUpdateMutation };
  cartApiLinesAdd: { variables: CartApiLinesAddMutationVariables, answer: CartApiLinesAddMutation };
  cartApiLinesRemove: { variables: CartApiLinesRemoveMutationVariables, answer: CartApiLinesRemoveMutation };
  cartApiLinesUpdate: { variables: CartApiLinesUpdateMutationVariables, answer: CartApiLinesUpdateMutation };
  cartApiObjectCreate: { variables: CartApiObjectCreateMutationVariables, answer: CartApiObjectCreateMutation };
  allCategories: { variables: AllCategoriesQueryVariables, answer: AllCategoriesQuery };
  cartApiObjectById: { variables: CartApiObjectByIdQueryVariables, answer: CartApiObjectByIdQuery };
  category: { variables: CategoryQueryVariables, answer: CategoryQuery };
  customerOrderHistory: { variables: CustomerOrderHistoryQueryVariables, answer: CustomerOrderHistoryQuery };
  orderDetailsById: { variables: OrderDetailsByIdQueryVariables, answer: OrderDetailsByIdQuery };
  product: { variables: ProductQueryVariables, answer: ProductQuery };
  productVariants: { variables: ProductVariantsQueryVariables, answer: ProductVariantsQuery };
  productsByIds: { variables: ProductsByIdsQueryVariables, answer: ProductsByIdsQuery };
  productIndex: { variables: ProductIndexQueryVariables, answer: ProductIndexQuery };
  search: { variables: SearchQueryVariables, answer: SearchQuery };
};
