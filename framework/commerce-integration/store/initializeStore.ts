import type { HasMetafieldsIdentifier } from '@framework/storefront-api/schema.generated';

/** The variables shared by all operations: the shopper's country and language, and the optional parts to load. */
type SharedVariables = {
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

export type IntegrationConfig = Partial<SharedVariables> & { baseUrl: string; storefrontAccessToken: string };

/** The state shared by all operations of one integration. */
export type IntegrationStore = { state: { accessScopes: SharedVariables } };

/** Creates the shared state. Optional parts are loaded only if the configuration includes them. */
export const initializeStore = (config: IntegrationConfig): IntegrationStore => ({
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
});
