import { createShopifyIntegration } from './createShopifyIntegration';
import type { IntegrationConfig } from './store/initializeStore';

export const shopifyContainer = {
  create: (config: IntegrationConfig) => createShopifyIntegration(config),
  domains: ['account', 'cart', 'product', 'search'],
  implementationName: 'integration-shopify',
} as const;
