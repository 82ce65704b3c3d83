import { removeQueries } from '@/state/query/removeQueries';

/**
 * Removes the services' responses from the query cache. Call it whenever the customer changes, since even the shop's
 * products differ between members and guests.
 */
export const removeCustomerQueries = (): Promise<void> =>
  removeQueries(['vosk'], ['shopify'], ['shopify-metaobjects'], ['wonderment']);
