import { createPageCart } from '../app-builder/createPageCart';
import { createFullIntegration } from './createFullIntegration';
import type { IntegrationConfig } from './sharedVariables';

/** The storefront integration for `createIntegrationSources`. Published pages select it by its name for commerce data. */
export const shopifyContainer = {
  create(config: IntegrationConfig) {
    const shop = createFullIntegration(config);
    return { ...shop, ...createPageCart(shop) };
  },
  domains: ['account', 'cart', 'product', 'search'],
  implementationName: 'integration-shopify',
} as const;
