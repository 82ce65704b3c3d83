import { createShopifyIntegration } from './createShopifyIntegration';
import type { IntegrationConfig } from './store/initializeStore';

/** Registers the storefront integration by name, so that published pages can select it for their commerce data. */
export const shopifyContainer = {
  create: (config: IntegrationConfig) => createShopifyIntegration(config),
  domains: ['account', 'cart', 'product', 'search'],
  implementationName: 'integration-shopify',
} as const;
