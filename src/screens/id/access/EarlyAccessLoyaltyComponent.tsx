import { earlyAccessQuery } from '@/backend/loyalty/queries/accessOffers';
import { infiniteDataToData } from '@/state/query/infiniteDataToData';
import { useDefinedPages } from '@/state/query/useDefinedPages';
import { type AccessGroupChoice, AccessOffers } from './AccessOffers';

/** The early-access collections of the member. */
export function EarlyAccessLoyaltyComponent(choice: AccessGroupChoice) {
  const { data, fetchNextPage, hasNextPage, isFetchingNextPage } = useDefinedPages(
    earlyAccessQuery({ group: choice.tab }),
  );
  return (
    <AccessOffers
      {...choice}
      fetchNextPage={fetchNextPage}
      hasNextPage={hasNextPage}
      isFetchingNextPage={isFetchingNextPage}
      offers={infiniteDataToData(data, (page) => page?.edges?.map(({ node }) => node))}
    />
  );
}
