/*
 * Feeds the shared offers list from the early-access query for the group in `tab`, and picks the
 * empty message by that same group, so both change together with the tab.
 */
import { earlyAccessQuery } from '@/backend/loyalty/queries/accessOffers';
import { useDefinedPagedQuery } from '@/state/query/definePagedQuery';
import { AccessOffers } from './AccessOffers';
import type { AccessTabsProps } from './AccessTabs';
import { emptyEarlyAccessMessageKeys } from './accessOffer';

/** The member's early-access collections. */
export function EarlyAccessLoyaltyComponent(props: AccessTabsProps) {
  const query = useDefinedPagedQuery(earlyAccessQuery({ group: props.tab }));
  return <AccessOffers {...props} emptyMessageKey={emptyEarlyAccessMessageKeys[props.tab]} query={query} />;
}
