import { removeQueries } from '@/state/query/removeQueries';

/** Everything that the services have answered: much of it is the customer's own, or chosen for them. */
export const removeCustomerQueries = (): Promise<void> =>
  removeQueries(['vosk'], ['shopify'], ['shopify-metaobjects'], ['wonderment']);
