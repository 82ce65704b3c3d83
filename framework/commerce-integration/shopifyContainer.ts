import { createShopifyIntegration } from './createShopifyIntegration';
import type { IntegrationConfig } from './store/initializeStore';

/** Names the storefront integration, so that published pages can choose it for their commerce data. */
export const shopifyContainer = {
  create: (config: IntegrationConfig) => createShopifyIntegration(config),
  domains: ['account', 'cart', 'product', 'search'],
  implementationName: 'integration-shopify',
} as const;
