import type { DocumentDefinitions } from '@framework/storefront-api/documents/documentBuilder';
import { createFragments, METAFIELDS } from '@framework/storefront-api/documents/fragments';
import { createOperations, IN_CONTEXT } from '@framework/storefront-api/documents/operations';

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
export const definitions = { prefix: 'Int_', fragments, operations } satisfies DocumentDefinitions;
