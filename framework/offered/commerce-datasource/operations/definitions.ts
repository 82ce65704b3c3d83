import { definitions as appDefinitions } from '@framework/commerce-datasource/operations/definitions';
import { createCheckoutFragments } from '@framework/offered/storefront-api/documents/fragments';
import { offeredOperations } from '@framework/offered/storefront-api/documents/operations';
import type { DocumentDefinitions } from '@framework/storefront-api/documents/documentBuilder';

export { legacyCheckoutSchema } from '@framework/offered/storefront-api/documents/legacyCheckout';

/** All operations of the data source, including those that this app sends. */
export const definitions = {
  prefix: appDefinitions.prefix,
  fragments: { ...appDefinitions.fragments, ...createCheckoutFragments() },
  operations: { ...appDefinitions.operations, ...offeredOperations },
} satisfies DocumentDefinitions;
