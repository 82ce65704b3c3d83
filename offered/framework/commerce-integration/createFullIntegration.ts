import { createAccountDataSource } from './account/createAccountDataSource';
import { createAccountAddressesDataSource } from './addresses/createAccountAddressesDataSource';
import { createShopifyCartDataSource } from './cart/createShopifyCartDataSource';
import { createShopifyIntegration } from './createShopifyIntegration';
import { NOT_IMPLEMENTED } from './failures';
import { createAccountOrdersDataSource } from './orders/createAccountOrdersDataSource';
import type { IntegrationConfig } from './sharedVariables';
import { openCustomerStore } from './store/customerStore';

/** Creates all functions that read and change one shop's data, including the customer's account and cart. */
export function createFullIntegration(config: IntegrationConfig) {
  const store = openCustomerStore(config);
  return {
    account: createAccountDataSource(store),
    addresses: createAccountAddressesDataSource(store),
    orders: createAccountOrdersDataSource(store),
    ...createShopifyCartDataSource(store),
    ...createShopifyIntegration(config),
    fetchBrandSuggestions: NOT_IMPLEMENTED,
    fetchCategorySuggestions: NOT_IMPLEMENTED,
    fetchQuerySuggestions: NOT_IMPLEMENTED,
  };
}

export type FullIntegration = ReturnType<typeof createFullIntegration>;
