import { earlyAccessQuery } from '@/backend/loyalty/queries/accessOffers';
import { AccessOffers } from './AccessOffers';
import type { AccessGroupChoice } from './AccessTabs';
import { emptyEarlyAccessTexts } from './accessOffer';
import { useOffers } from './useOffers';

/** The early-access collections of the member. */
export function EarlyAccessLoyaltyComponent(choice: AccessGroupChoice) {
  const query = useOffers(earlyAccessQuery, choice.tab);
  return <AccessOffers {...choice} emptyText={emptyEarlyAccessTexts[choice.tab]} query={query} />;
}
