import type { IntegrationConfig } from '@framework/commerce-integration/sharedVariables';
import { createFullIntegration } from './createFullIntegration';

/** The storefront integration for `createPageSources`. Published pages select it by its name for commerce data. */
export const shopifyContainer = {
  create: (config: IntegrationConfig) => createFullIntegration(config),
  domains: ['account', 'cart', 'product', 'search'],
  implementationName: 'integration-shopify',
} as const;
