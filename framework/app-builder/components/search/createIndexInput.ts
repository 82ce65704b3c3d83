import { array, dictionary, string } from '@framework/app-builder/dql/pipes/descriptors';
import { readLimit } from './readLimit';

/** What of a product index a page asks for. */
export type IndexQuery = {
  limit?: number | string;
  page?: number;
  nextCursor?: string;
  sortBy?: string;
  /** Anything else than lists of values by refinement is ignored. */
  refinements?: unknown;
};

/** Values by the ids of their refinements. */
export const refinementsRuntype = dictionary(array(string));

export const createIndexInput = ({ limit, nextCursor, page, refinements, sortBy }: IndexQuery) => ({
  pageData: { limit: readLimit(limit), nextCursor, page },
  refinements: refinementsRuntype.guard(refinements) ? refinements : undefined,
  sortBy,
});
