import { removeQueries } from '@/state/query/removeQueries';

/**
 * To be called whenever somebody else uses the app. Everything that the services have answered is theirs or was chosen
 * for them: what a shop shows to its members, say, is not what a guest has seen.
 */
export const removeCustomerQueries = (): Promise<void> =>
  removeQueries(['vosk'], ['shopify'], ['shopify-metaobjects'], ['wonderment']);
