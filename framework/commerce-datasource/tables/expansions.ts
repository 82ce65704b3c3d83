import { ProductIndexExpansions } from '@framework/storefront-api/accessScopes';

/* The optional parts of listed products and orders that a configuration can include. */

export const ProductsExpansions = ProductIndexExpansions;

export const OrderListExpansions = ['products', 'productMetadata', 'productTags', 'variantMetadata'] as const;
