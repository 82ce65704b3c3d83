import { array, dictionary, string } from '@framework/app-builder/dql/pipes/descriptors';
import { parseLimit } from './parseLimit';

/** The page, filters and sort order of a product index that a zone or trigger requests. */
export type IndexQuery = {
  limit?: number | string;
  page?: number;
  nextCursor?: string;
  sortBy?: string;
  /** Lists of values by refinement id. Anything else is ignored. */
  refinements?: unknown;
};

/** The descriptor of `IndexQuery.refinements`. */
export const refinementsRuntype = dictionary(array(string));

export const createIndexInput = ({ limit, nextCursor, page, refinements, sortBy }: IndexQuery) => ({
  pageData: { limit: parseLimit(limit), nextCursor, page },
  refinements: refinementsRuntype.guard(refinements) ? refinements : undefined,
  sortBy,
});
