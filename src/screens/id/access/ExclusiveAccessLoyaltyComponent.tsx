import { exclusiveAccessQuery } from '@/backend/loyalty/queries/accessOffers';
import { infiniteDataToData } from '@/state/query/infiniteDataToData';
import { useDefinedPages } from '@/state/query/useDefinedPages';
import { type AccessGroupChoice, AccessOffers } from './AccessOffers';

/** The exclusive-access collections of the member. */
export function ExclusiveAccessLoyaltyComponent(choice: AccessGroupChoice) {
  const { data, fetchNextPage, hasNextPage, isFetchingNextPage } = useDefinedPages(
    exclusiveAccessQuery({ group: choice.tab }),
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
