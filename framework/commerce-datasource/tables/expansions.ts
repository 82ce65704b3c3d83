import { ProductIndexExpansions } from '@framework/storefront-api/accessScopes';

/** Parts of an answer that a data source reads only when its configuration names them. */

export const ProductsExpansions = ProductIndexExpansions;

export const OrderListExpansions = ['products', 'productMetadata', 'productTags', 'variantMetadata'] as const;
