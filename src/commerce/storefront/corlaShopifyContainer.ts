import { createShopifyIntegration, type IntegrationConfig } from '@framework/commerce-integration';
import { shopifyProductMiddleware } from '@/commerce/products/shopifyProductMiddleware';
import { shopifySearchMiddleware } from '@/commerce/products/shopifySearchMiddleware';
import { metafieldsIdentifiers } from './metafields';

/** Returns a factory for the data source of one country and language, with the app's own products and collections. */
export const corlaShopifyContainer = (country: string, language: string) => ({
  create: (config: IntegrationConfig) =>
    createShopifyIntegration(
      {
        ...config,
        includeInventory: true,
        includeProductMetadata: true,
        includeProductOptions: true,
        includeProductTags: true,
        includeProductVariants: true,
        country,
        language,
        metafieldsIdentifiers,
      },
      { product: shopifyProductMiddleware, search: shopifySearchMiddleware },
    ),
});
