import { exclusiveAccessQuery } from '@/backend/loyalty/queries/accessOffers';
import { useDefinedPages } from '@/state/query/definePagedQuery';
import { AccessOffers } from './AccessOffers';
import type { AccessGroupChoice } from './AccessTabs';

/** The exclusive-access collections of the member. */
export function ExclusiveAccessLoyaltyComponent(choice: AccessGroupChoice) {
  return <AccessOffers {...choice} query={useDefinedPages(exclusiveAccessQuery({ group: choice.tab }))} />;
}
