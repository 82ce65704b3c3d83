import type { IntegrationConfig } from '@framework/commerce-integration/sharedVariables';
import { createPageCart } from '../app-builder/createPageCart';
import { createFullIntegration } from './createFullIntegration';

/** The storefront integration for `createIntegrationSources`. Published pages select it by its name for commerce data. */
export const shopifyContainer = {
  create(config: IntegrationConfig) {
    const shop = createFullIntegration(config);
    return { ...shop, ...createPageCart(shop) };
  },
  domains: ['account', 'cart', 'product', 'search'],
  implementationName: 'integration-shopify',
} as const;
