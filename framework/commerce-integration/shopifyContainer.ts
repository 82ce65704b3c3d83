import { createShopifyIntegration } from './createShopifyIntegration';
import type { IntegrationConfig } from './store/initializeStore';

/** The storefront integration for `setImplementation`. Published pages select it by its name for commerce data. */
export const shopifyContainer = {
  create: (config: IntegrationConfig) => createShopifyIntegration(config),
  domains: ['account', 'cart', 'product', 'search'],
  implementationName: 'integration-shopify',
} as const;
