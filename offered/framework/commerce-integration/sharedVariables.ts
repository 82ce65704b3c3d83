import type { HasMetafieldsIdentifier } from '@framework/storefront-api/schema.generated';

/** The variables of all requests: the shopper's country and language, and the optional parts to load. */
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

/** Returns the shared variables. Optional parts are loaded only if the configuration includes them. */
export const getSharedVariables = (config: IntegrationConfig): SharedVariables => ({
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
});
