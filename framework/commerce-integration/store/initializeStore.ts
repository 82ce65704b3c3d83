import type { HasMetafieldsIdentifier } from '@framework/storefront-api/schema.generated';
import { createStorage, type IntegrationStorage } from './storage';

/** The variables that all operations share: the shopper's country and language, and the optional parts to read. */
type AccessScopes = {
  country?: string;
  language?: string;
  metafieldsIdentifiers: readonly HasMetafieldsIdentifier[];
  includeCustomerTags: boolean;
  includeInventory: boolean;
  includeProductMetadata: boolean;
  includeProductOptions: boolean;
  includeProductTags: boolean;
  includeProductVariants: boolean;
  includeSellingPlans: boolean;
  includeStoreAvailability: boolean;
};

export type IntegrationConfig = Partial<AccessScopes> & { baseUrl: string; storefrontAccessToken: string };

/** The data that all operations of one integration share. */
export type IntegrationStore = {
  /** The shop's address. Integrations of the same shop share its customer and cart. */
  shop: string;
  state: { accessScopes: AccessScopes };
  storage: IntegrationStorage;
};

/** Sets up the shared data. Optional parts that the configuration does not name are not read. */
export const initializeStore = (config: IntegrationConfig): IntegrationStore => ({
  shop: config.baseUrl,
  state: {
    accessScopes: {
      country: config.country,
      language: config.language,
      metafieldsIdentifiers: config.metafieldsIdentifiers ?? [],
      includeCustomerTags: config.includeCustomerTags ?? false,
      includeInventory: config.includeInventory ?? false,
      includeProductMetadata: config.includeProductMetadata ?? false,
      includeProductOptions: config.includeProductOptions ?? false,
      includeProductTags: config.includeProductTags ?? false,
      includeProductVariants: config.includeProductVariants ?? false,
      includeSellingPlans: config.includeSellingPlans ?? false,
      includeStoreAvailability: config.includeStoreAvailability ?? false,
    },
  },
  storage: createStorage(config.baseUrl),
});
