import { GraphQLError } from 'graphql';

export type PageArguments = {
  first?: number | null;
  last?: number | null;
  after?: string | null;
  before?: string | null;
};

/** The maximum page size. */
export const MAX_PAGE_SIZE = 250;

/** An entry of a list, which one of these fields identifies. */
type Entry = { id?: string; handle?: string; sku?: string; path?: string };

const getCursor = ({ id, handle, sku, path }: Entry) =>
  Buffer.from(JSON.stringify({ last_id: id ?? handle ?? sku ?? path })).toString('base64');

/** Returns one page of a list as the storefront does. */
export function paginate<T extends Entry>(
  items: readonly T[],
  toNode: (item: T) => object | string,
  { first, last, after, before }: PageArguments,
) {
  const size = first ?? last;
  if (size == null) throw new GraphQLError('you must provide one of first or last');
  if (size < 0 || size > MAX_PAGE_SIZE)
    throw new GraphQLError(`${first ? 'first' : 'last'} must be between 0 and ${MAX_PAGE_SIZE}`);
  const find = (cursor: string) => {
    const index = items.findIndex((item) => getCursor(item) === cursor);
    if (index < 0) throw new GraphQLError('Invalid cursor for current pagination sort.');
    return index;
  };
  const from = after ? find(after) + 1 : 0;
  const to = before ? find(before) : items.length;
  const start = first == null ? Math.max(from, to - size) : from;
  const end = first == null ? to : Math.min(to, from + size);
  const page = items.slice(start, end);
  const edges = page.map((item) => ({ cursor: getCursor(item), node: toNode(item) }));
  return {
    edges,
    nodes: edges.map(({ node }) => node),
    pageInfo: {
      hasNextPage: end < items.length,
      hasPreviousPage: start > 0,
      startCursor: edges[0]?.cursor ?? null,
      endCursor: edges.at(-1)?.cursor ?? null,
    },
  };
}

/** A field with a list whose entries are identified only by their indices. */
export const createConnection = (getItems: () => readonly object[]) => (page: PageArguments) =>
  paginate(
    getItems().map((node, index) => ({ node, id: String(index) })),
    ({ node }) => node,
    page,
  );

export const emptyConnection = createConnection(() => []);
