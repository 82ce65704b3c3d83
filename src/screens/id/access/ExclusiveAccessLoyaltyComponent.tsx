/*
 * Feeds the shared offers list from the exclusive-access query for the group in `tab`. Unlike the
 * early-access list, it shows one empty message for every group.
 */
import { exclusiveAccessQuery } from '@/backend/loyalty/queries/accessOffers';
import { keys } from '@/i18n/i18n';
import { useDefinedPagedQuery } from '@/state/query/definePagedQuery';
import { AccessOffers } from './AccessOffers';
import type { AccessTabsProps } from './AccessTabs';

/** The member's exclusive-access collections. */
export function ExclusiveAccessLoyaltyComponent(props: AccessTabsProps) {
  const query = useDefinedPagedQuery(exclusiveAccessQuery({ group: props.tab }));
  return <AccessOffers {...props} emptyMessageKey={keys.id_v2.loyalty.exclusiveAccess.none} query={query} />;
}
