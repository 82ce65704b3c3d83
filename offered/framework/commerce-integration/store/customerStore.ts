import { createShopifySdk } from '../createShopifySdk';
import { getSharedVariables, type IntegrationConfig } from '../sharedVariables';
import { createStorage } from './storage';

/** Creates what all functions for the customer and the cart share. */
export const openCustomerStore = (config: IntegrationConfig) => ({
  sdk: createShopifySdk({
    baseUrl: config.baseUrl,
    storefrontAccessToken: config.storefrontAccessToken,
  }),
  sharedVariables: getSharedVariables(config),
  /** The shop's base URL. Integrations of the same shop share its customer and cart. */
  shop: config.baseUrl,
  storage: createStorage(config.baseUrl),
});

export type CustomerStore = ReturnType<typeof openCustomerStore>;
