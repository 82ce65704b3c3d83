import { createFragments, METAFIELDS } from '@offered/framework/storefront-api/documents/baseFragments';
import { createOperations, IN_CONTEXT } from '@offered/framework/storefront-api/documents/baseOperations';
import {
  type DocumentDefinitions,
  listTexts,
} from '@offered/framework/storefront-api/documents/documentBuilder';
import { createCheckoutFragments } from '@offered/framework/storefront-api/documents/fragments';
import { offeredOperations } from '@offered/framework/storefront-api/documents/operations';

export { legacyCheckoutSchema } from '@offered/framework/storefront-api/documents/legacyCheckout';

/** The integration's GraphQL documents: those shared with the storefront's data source, and its own. */
const fragments = createFragments({
  customer: `${METAFIELDS} { ...Metafield }`,
  orderedVariant: '...Variant product { ...Product }',
  orderLines: '',
  listedVariant: '',
  collectionFilters: {
    argument: 'filters: $filters',
    field: 'filters { id label type values { id label count input } }',
  },
});

const operations = createOperations({
  category: `query ($id: ID, $handle: String) ${IN_CONTEXT} {
    collection(id: $id, handle: $handle) { __typename ...Category }
  }`,
  product: `query ($id: ID, $handle: String) ${IN_CONTEXT} {
    product(id: $id, handle: $handle) { __typename ...Product }
  }`,
});

/** "Int" is short for "integration". */
export const definitions = {
  prefix: 'Int_',
  fragments: { ...fragments, ...createCheckoutFragments('order { ...Order }') },
  operations: { ...operations, ...offeredOperations },
} satisfies DocumentDefinitions;

/** The documents from which `npm run types` writes the types. */
export const typedTexts: readonly string[] = listTexts(definitions);
