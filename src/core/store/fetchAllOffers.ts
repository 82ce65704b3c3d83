type Maybe<T> = T | null | undefined;

/** A page of a customer's offers from the loyalty back-end. */
type OfferPage<N> = {
  customerOffers?: Maybe<{
    edges?: Maybe<readonly Maybe<{ node?: Maybe<N> }>[]>;
    pageInfo?: Maybe<{ hasNextPage?: Maybe<boolean>; endCursor?: Maybe<string> }>;
  }>;
};

/** Fetches the page after a cursor; an empty string requests the first page. */
export type OfferPageFetcher<N> = (cursor: string) => Promise<Maybe<OfferPage<N>>>;

export async function fetchAllOffers<N>(fetchPage: OfferPageFetcher<N>, cursor = ''): Promise<N[]> {
  const page = await fetchPage(cursor);
  const { edges, pageInfo } = page?.customerOffers ?? {};
  // A response without the list is a failure, not an empty list.
  if (!edges) throw new Error('Error fetching content');
  const offers = edges.flatMap((edge) => edge?.node ?? []);
  if (!pageInfo?.hasNextPage) return offers;
  const next = pageInfo?.endCursor;
  // Without a new cursor the same page would be fetched forever.
  if (!next || next === cursor) throw new Error('Error fetching content');
  return [...offers, ...(await fetchAllOffers(fetchPage, next))];
}
