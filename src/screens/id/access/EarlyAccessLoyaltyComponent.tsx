import { earlyAccessQuery } from '@/backend/loyalty/queries/accessOffers';
import { useDefinedPages } from '@/state/query/definePagedQuery';
import { AccessOffers } from './AccessOffers';
import type { AccessGroupChoice } from './AccessTabs';
import { emptyMessageKeys } from './accessOffer';

/** The member's early-access collections. */
export function EarlyAccessLoyaltyComponent(choice: AccessGroupChoice) {
  const query = useDefinedPages(earlyAccessQuery({ group: choice.tab }));
  return <AccessOffers {...choice} emptyMessageKey={emptyMessageKeys[choice.tab]} query={query} />;
}
