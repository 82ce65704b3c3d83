import {
  type IntegrationConfig,
  type IntegrationStore,
  initializeStore,
} from '@framework/commerce-integration/store/initializeStore';
import { createStorage, type IntegrationStorage } from './storage';

/** The state shared by all operations for the customer and the cart. */
export type CustomerStore = IntegrationStore & {
  /** The shop's base URL. Integrations of the same shop share its customer and cart. */
  shop: string;
  storage: IntegrationStorage;
};

export const initializeCustomerStore = (config: IntegrationConfig): CustomerStore => ({
  ...initializeStore(config),
  shop: config.baseUrl,
  storage: createStorage(config.baseUrl),
});
