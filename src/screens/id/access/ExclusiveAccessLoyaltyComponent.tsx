import { exclusiveAccessQuery } from '@/backend/loyalty/queries/accessOffers';
import { keys } from '@/i18n/i18n';
import { AccessOffers } from './AccessOffers';
import type { AccessGroupChoice } from './AccessTabs';
import { useOffers } from './useOffers';

/** The exclusive-access collections of the member. */
export function ExclusiveAccessLoyaltyComponent(choice: AccessGroupChoice) {
  const query = useOffers(exclusiveAccessQuery, choice.tab);
  return <AccessOffers {...choice} emptyText={keys.id_v2.loyalty.exclusiveAccess.none} query={query} />;
}
