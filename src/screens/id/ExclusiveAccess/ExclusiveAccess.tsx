import { useState } from 'react';
import { exclusiveAccessQuery } from '@/backend/loyalty/queries/accessOffers';
import { customerTagsQuery } from '@/commerce/customer-account/fetchCustomerTags';
import { useThrottledRefresh } from '@/components/ui/useMinimumInterval/useThrottledRefresh';
import { ONE_SECOND_IN_MS } from '@/core/constants';
import { ACCESS_GROUP } from '@/core/enums/loyalty';
import { i18n, keys } from '@/i18n/i18n';
import { AccessOffers } from '@/screens/id/access/AccessOffers';
import type { AccessTabsProps } from '@/screens/id/access/AccessTabs';
import { MemberPage } from '@/screens/id/MemberPage/MemberPage';
import { useDefinedPagedQuery } from '@/state/query/definePagedQuery';
import { useDefinedQuery } from '@/state/query/defineQuery';

/** Collections that the member's tier gives access to. */
export default function ExclusiveAccess() {
  const [group, setGroup] = useState<ACCESS_GROUP>(ACCESS_GROUP.Live);
  // Prefetches the customer's tags, which give access to the collections.
  useDefinedQuery(customerTagsQuery());
  const { reload } = useDefinedPagedQuery(exclusiveAccessQuery({ group }));
  const refresh = useThrottledRefresh(reload, 30 * ONE_SECOND_IN_MS);
  return (
    <MemberPage onRefresh={refresh} title={i18n.string(keys.id_v2.loyalty.exclusiveAccess.title)}>
      <ExclusiveAccessOffers changeTab={setGroup} tab={group} />
    </MemberPage>
  );
}

/** The member's exclusive-access collections. */
export function ExclusiveAccessOffers(props: AccessTabsProps) {
  const query = useDefinedPagedQuery(exclusiveAccessQuery({ group: props.tab }));
  return <AccessOffers {...props} emptyMessageKey={keys.id_v2.loyalty.exclusiveAccess.none} query={query} />;
}
